using Clankdown.Engine.Synthesis;
using Clankdown.Tools;

namespace Clankdown.Tests;

/// <summary>
/// How each word of a recipe and of a song sounds, drawn as a small spectrogram: a word for each eighth of the sound, and in it a letter for each
/// octave from 94 Hz up. "a" is silence, each further letter is 2 dB louder. Whoever changes a sound on purpose listens to it, and then writes down
/// what the test has heard.
/// </summary>
public sealed class SynthesisTests : IDisposable
{
    const int Parts = 8, Frame = 512;
    const float Silence = -52, Letter = 2;          // dB

    const string Larder = """
        material tin 1 1.58 2.24 4.6 damp .3 tilt -1
        tune call 0 1  1 low  2 1.335
        kind bell hz=880
          modal tin hz .1
        kind soft hz=300
          tone tri hz hold .1
          loud -30
        kind reed
          tone saw note hold len release .05 lp vel*2000+400
          noise pink decay .02 hp 2000 gain -6
        kind knock
          modal tin note*2 .05 gain vel*6
        kind plate low=.749
        sound dish plate
        """;

    const string Piece = """
        song PIECE
        tempo 120
        grid 8
        key D dorian
        swing .6
        gain -2
        room 1.2 .5
        """;

    readonly ScratchFolder _folder = new();

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Silence_has_a_loudness_too() => Assert.Equal(-70, Meter.Integrated(new float[Dsp.Rate], channels: 2));

    [Theory]
    [InlineData("tone sine 300 hold .2", "204 ms kzxaaaaa izxaaaaa izxaaaaa izxaaaaa izxaaaaa izxaaaaa izxaaaaa ixvaaaaa")]
    [InlineData("tone tri 300 to 1200 .1 decay .2", "299 ms hmwvnkfb aaatakda aaaqagaa aaamacaa aaaiaaaa aaaeaaaa aaabaaaa aaaaaaaa")]
    [InlineData("tone saw 200 hold .2 release .1 lp 4000 sweep 300 .1",
        "296 ms txvtqlea sxupjbaa sxtmeaaa sxrkcaaa sxskcaaa rwqiaaaa nsnfaaaa gkfaaaaa")]
    [InlineData("tone pulse 200 width .2 attack .1 hold .2 decay .05 sustain .3 release .1",
        "395 ms mqqmmkif qvvrqonj ottpomlh mrrnmkjf mrrnmkif mrrnmkif kpplkigd dhhdcaaa")]
    [InlineData("tone sine 400 vib 8 .1 hold .3", "304 ms hwzaaaaa duzdaaaa dqzeaaaa cwzaaaaa dvzcaaaa dpzeaaaa dvzcaaaa evybaaaa")]
    [InlineData("tone saw 150 stack 4 30 trem 6 .9 hold .4 hp 400",
        "404 ms ilmmkihe foppnmkh jqrrqomj iloomljg glomlkif iqsrpomj ekqpomki ajjjhgeb")]
    [InlineData("tone sine 500 trem 300 1 hold .2; drive 4",
        "204 ms rtzvslaa ruzuslaa qtzvslaa ruzuslaa ruzuslaa qtzvslaa ruzuslaa qsxtrjaa")]
    [InlineData("noise white decay .1", "149 ms knoprtuw iklnoprs ehggkmno abefgijl aaabcdfh aaaaaabd aaaaaaaa aaaaaaaa")]
    [InlineData("noise pink hold .1 bp 1500 3 sweep 6000 .05", "104 ms cikmtwqj cfilpvsl aegkoutm bghiovum aehlpuum bdilotvm aehkpuvn aadhmsrj")]
    [InlineData("noise brown hold .2; drive 5", "204 ms wussnoml vusqonmm tuurqonn vutqponn wvsppnll uvurqpnm vwtrppom uuroonll")]
    [InlineData("modal tin 440 .3", "415 ms ciutsaaa aerpmaaa abnkhaaa aajgbaaa aagcaaaa aacaaaaa aaaaaaaa aaaaaaaa")]
    [InlineData("modal tin 440 .05 repeat 6 .5 scatter .5 thin",
        "267 ms lpvusbaa aflicaaa aaaaaaaa aaaaaaaa aaaaaaaa jmssqdaa bhqomaaa aacaaaaa")]
    [InlineData("noise white decay .05 bp 800 9 repeat 3 .3 scatter .9",
        "214 ms disnkhgd aaicaaaa aaaaaaaa chosmkie aajngdba aenunlif aagmfcaa aaaaaaaa")]
    [InlineData("tone sine 800 decay .02 repeat 4 .4; tone sine 200 hold .1 at .2 gain -12",
        "330 ms bajraaaa aaaaaaaa fiptjaaa aaaaaaaa npotiaaa pthoaaaa ptdaaaaa mrotiaaa")]
    [InlineData("modal tin 600 .05; room 1.5 .6 -3", "558 ms dgrrpfaa cgpnmeaa abkkiaaa aaiheaaa aafdaaaa aaaaaaaa aaaaaaaa aaaaaaaa")]
    [InlineData("noise white hold .1; loud -20", "104 ms gjjlopqs hjkmopqs ciilnoqs hkkkopqs dikmooqs hilmnors dikloors begilmnp")]
    [InlineData("tone sine 300 hold .2; noise white decay .002 gain 12; loud -9",
        "204 ms gvtaaabc gwuaaaaa gxvaaaaa hywaaaaa hywaaaaa hywaaaaa hywaaaaa ixvaaaaa")]
    [InlineData("noise pink hold .5 attack .2 release .2; loop .4",
        "400 ms qqqppqpp qqpppppp qrrqqqqq rsrrsrrr qssrrsrr ssrrrrrr rqrrrrrr rqrrrrrr")]
    [InlineData("vary .2; modal tin 440 .1; tone sine 1500 at .2 decay .05",
        "271 ms fqurqaaa akmjgaaa adgbaaaa aaaaaaaa aaaaaaaa aafsjaaa aaaraaaa aaaeaaaa")]
    [InlineData("use bell hz=600 at=.1 gain=-3; use soft times=3 every=.15 rise=1.5",
        "403 ms amkdaaaa emqpogaa absroaaa aanfaaaa abmdaaaa aahfaaaa aamkdaaa aaljcaaa")]
    [InlineData("use bell tune=call beat=.2", "537 ms aabspnaa aaaeaaaa acghhfaa bdqrppaa aacbaaaa aaenomda aaaqroaa aaacbaaa")]
    [InlineData("tone sine 300 decay low-1; tone sine 3000 decay low",
        "1123 ms aaaauyaa aaaaruaa aaaanqaa aaaajnaa aaaafjaa aaaacfaa aaaaabaa aaaaaaaa")]
    public void Each_word_of_a_recipe_has_its_sound(string lines, string heard) => Same(heard, Draw(Make(lines)));

    [Theory]
    [InlineData("melody octave 4", "1 4", "1 - 2 . 3' 4, 5 6? | 1 5 1 5 1? 1? 1? 1?",
        "D4*68@0+500 E4*75@500+300 F5*92@1001+300 G3*67@1305+200 A4*91@1501+300 B4*58@1798+200 "
        + "D4*93@1999+300 A4*88@2303+200 D4*103@2501+300 A4*103@2801+200 D4*79@3002+300 D4*69@3302+200 D4*83@3504+300 D4*80@3801+200")]
    [InlineData("chord range 38 52", "1/4 5:7", "1 . 3 5 8 1, . a | 1 a 5 . 3 . 7 a",
        "D2*72@0+300 F2*78@500+300 A2*68@801+200 G2*88@1005+300 G2*74@1301+200 G2*78@1799+200 "
        + "A2*96@2001+300 E2*88@2298+200 E3*112@2501+300 C3*119@3003+300 G2*120@3502+300 E2*112@3802+200")]
    [InlineData("voiced 3 range 52 70", "1/4:7 5", "x...o... | X..x1.5.",
        "F3*65@0+300 D4*65@4+296 A4*65@8+292 F3*35@1000+300 B3*35@1004+296 G4*35@1008+292 "
        + "E3*106@2001+300 C4*106@2005+296 A4*106@2009+292 E3*92@2805+200 C4*92@2809+196 A4*92@2813+192 "
        + "E3*13@3001+300 C4*13@3005+296 A4*13@3009+292 E3*69@3499+300 C4*69@3503+296 A4*69@3507+292")]
    [InlineData("voiced 4 range 48 76", "1:7/4:7 5:7/6:7", "x...x... | x...x...",
        "C3*65@0+300 F3*65@4+296 A4*65@8+292 D5*65@12+288 D3*77@1000+300 F3*77@1004+296 G4*77@1008+292 B4*77@1012+288 "
        + "E3*88@2001+300 G3*88@2005+296 A4*88@2009+292 C5*88@2013+288 D3*111@3005+300 F3*111@3009+296 A4*111@3013+292 B4*111@3017+288")]
    [InlineData("drum", "1 4", "x.oX1.58",
        "x*72@0+300 x*35@500+300 x*82@801+200 x*11@1005+300 x*56@1501+300 x*78@1799+200 "
        + "x*96@2001+300 x*48@2498+300 x*120@2801+200 x*15@3003+300 x*81@3502+300 x*112@3802+200")]
    public void Each_sign_of_a_song_is_played(string reading, string chords, string pattern, string played)
    {
        Song song = Compose($"track it reed {reading}\nsection A\nchords {chords}\ndynamics -3 3\nit {pattern}\norder A");
        Same(played, string.Join(' ', Performer.Play(song).Select(note =>
            FormattableString.Invariant($"{(note.Pitch > 0 ? Scale.Name(note.Pitch) : "x")}*{note.Velocity * 100:0}@{note.Start * 1000:0}+{note.Seconds * 1000:0}"))));
    }

    [Fact]
    public void A_band_plays_on_both_sides()
    {
        const int Bars = 3;         // the last one is their tail
        Song song = Compose("""
            track tune reed melody octave 3 pan -.6 send -6
            track pair reed chord range 60 72 spread .8 gain -6
            track beat knock drum gain 3 pan .5
            track more reed voiced 3 range 60 80
            section A
              chords 1 4
              tune 1 - 3 - 5 - - . | 4 - - - . . . .
              pair 1 - - - 3 - - - | 5 - - - . . . .
              beat x..ox.X.
              more x..x..x.
            order A
            """);
        Band band = new(new Synth(new Cookbook(new ContentFolder(_folder.Place))), song);
        List<float> all = [];
        for (int bar = 0; bar < Bars; bar++)
        {
            float[] next = new float[band.BarFrames * 2];
            band.Next(next);
            all.AddRange(next);
        }
        Same("left 6000 ms txwusoif szvusmhf tzvusnif vzvusngc otutrlfd bpqqoiaa aaaaaaaa aaaaaaaa, "
            + "right 6000 ms uwvurnhd syvtrmhe ryvvsoif itwuslfd jsuurnhd bpqqoiaa aaaaaaaa aaaaaaaa",
            $"left {Draw(Side(all, 0))}, right {Draw(Side(all, 1))}");
    }

    /// <summary>xUnit would cut the text that has to be written down.</summary>
    static void Same(string known, string heard) => Assert.True(known == heard, $"Known: {known}\nHeard: {heard}");

    static float[] Side(IEnumerable<float> stereo, int side) => [.. stereo.Where((_, i) => i % 2 == side)];

    void Write(string folder, string text)
    {
        Directory.CreateDirectory(Path.Combine(_folder.Place, folder));
        File.WriteAllText(Path.Combine(_folder.Place, folder, "all.txt"), text);
    }

    float[] Make(string lines)
    {
        Write(Cookbook.Folder, $"{Larder}\n{lines.Replace("; ", "\n")}");
        Cookbook book = new(new ContentFolder(_folder.Place));
        return Figures.Unpack(new Synth(book).Make(book.Sounds["dish"]));
    }

    Song Compose(string lines)
    {
        Write(Cookbook.Folder, Larder);
        Write(SongBook.Folder, $"{Piece}\n{lines}");
        return new SongBook(new ContentFolder(_folder.Place)).Songs.Single();
    }

    static string Draw(float[] sound)
    {
        float[][] frames = [.. Spectrum.Frames(sound, Frame, Frame / 2)];
        IEnumerable<string> parts = Enumerable.Range(0, Parts).Select(part => Word(frames[(part * frames.Length / Parts)..((part + 1) * frames.Length / Parts)]));
        return $"{sound.Length * 1000L / Dsp.Rate} ms {string.Join(' ', parts)}";
    }

    static string Word(float[][] frames)
    {
        string word = "";
        for (int from = 1; from < Frame / 2; from *= 2)
        {
            double power = frames.Select(frame => frame[from..(2 * from)].Sum(level => (double)level * level)).DefaultIfEmpty().Average();
            word += (char)('a' + Math.Clamp((int)((10 * Math.Log10(power + 1e-12) - Silence) / Letter), 0, 25));
        }
        return word;
    }
}
