using Clankdown.Engine.Synthesis;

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
        sound dish low=.749
        """;

    const string Piece = """
        song PIECE
        tempo 120
        grid 8
        key D dorian
        seed 3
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
    [InlineData("tone saw 200 hold .2 release .1 lp 4000 lpto 300 .1 q 2",
        "296 ms qvtsrmca rvurhaaa rwvlcaaa swtiaaaa sxsiaaaa rwrgaaaa nsndaaaa gkgaaaaa")]
    [InlineData("tone pulse 200 width .2 attack .1 hold .2 decay .05 sustain .3 release .1",
        "395 ms mqqmmkif qvvrqonj ottpomlh mrrnmkjf mrrnmkif mrrnmkif kpplkigd dhhdcaaa")]
    [InlineData("tone sine 400 fm 2.5 .6 .1 vib 8 .1 hold .3", "304 ms dnytysda cuzqqaaa cwzkaaaa drzfaaaa dtzdaaaa cwzaaaaa dtzdaaaa cpzeaaaa")]
    [InlineData("tone saw 150 stack 4 30 trem 6 .9 hold .4; hp 400",
        "404 ms dilkjhgd dnoomkjg jprqpnlj gmnnlkif djnkkihe lprrpnlj lopnnljh fiiigfda")]
    [InlineData("tone sine 500 ring 300 drive 4 hold .2; lp 3000",
        "204 ms tysyskaa txsyskaa txsyskaa tysyskaa txsyskaa txsyskaa tysyskaa swrwriaa")]
    [InlineData("noise white decay .1", "149 ms knoprtuw hklnoprs ehggkmno abefgijl aaabcdfh aaaaaabd aaaaaaaa aaaaaaaa")]
    [InlineData("noise pink hold .1 bp 1500 3 lpto 6000 .05", "104 ms cikmtwqj cfilpvsl aegkoutm bghiovum aehlpuum bdilotvm aehkpuvn aadhmsrj")]
    [InlineData("noise brown hold .2; drive 5", "204 ms wussoomm vusqonmm tuurqonn vutqponn wvsppnll uvurqpnm vwtrppom uuroonll")]
    [InlineData("modal tin 440 .3", "415 ms ciutraaa aerpmaaa abnlgaaa aajhbaaa aagcaaaa aacaaaaa aaaaaaaa aaaaaaaa")]
    [InlineData("modal tin 440 .05 repeat 6 .5 scatter .5 thin",
        "365 ms gpsqpaaa imrrpcaa gkqqodaa knsrpdaa ioronaaa aaaaaaaa fipqmbaa aagfaaaa")]
    [InlineData("noise white decay .05 bp 800 9 repeat 3 .3 scatter .9",
        "238 ms ekumjigc adlupmjf aahpkhfc aaafaaaa aaaaaaaa cglwokjf abiojhfc aaadaaaa")]
    [InlineData("tone sine 800 decay .02 repeat 4 .4; tone sine 200 hold .1 at .2 gain -12",
        "330 ms bajraaaa aaaaaaaa fiptjaaa aaaaaaaa npotiaaa pthoaaaa ptdaaaaa mrotiaaa")]
    [InlineData("modal tin 600 .05; room 1.5 .6 -3", "558 ms dgrrofaa cgpnmdaa abkkiaaa aaiheaaa aafeaaaa aaaaaaaa aaaaaaaa aaaaaaaa")]
    [InlineData("noise white hold .1; loud -20", "104 ms gjjlopqs gjkmopqs ciilnoqs hkkkopqs dikmooqs hilmnors cikloors begilmnp")]
    [InlineData("tone sine 300 hold .2; noise white decay .002 gain 12; loud -9",
        "204 ms gvtaaabc gwuaaaaa gxvaaaaa hxvaaaaa hywaaaaa hywaaaaa hywaaaaa ixvaaaaa")]
    [InlineData("noise pink hold .5 attack .2 release .2; loop .4 .1",
        "400 ms ssrrrrrr rssqqrqr rssrrrrr rqrrrrrr ssrrrrrr rqrrrrrr rqrrrrrr ssrrrrrr")]
    [InlineData("vary 3 .2 .1 3; modal tin 440 .1; tone sine 1500 at .2 decay .05",
        "247 ms fqusraaa aknliaaa aehdaaaa aaaaaaaa aaaaaaaa aaeqiaaa aaaoaaaa aaabaaaa")]
    [InlineData("use bell hz=600 at=.1 gain=-3; use soft times=3 every=.15 rise=1.5",
        "403 ms amkdaaaa dmpqphaa abrspaaa aamhbaaa aamdaaaa aahfaaaa aamjdaaa aaljcaaa")]
    [InlineData("use bell tune=call beat=.2", "538 ms aaarqpaa aaaeaaaa acghhfaa bcqropaa aacbaaaa aaennnea aaarqpaa aaadaaaa")]
    [InlineData("tone sine 300 hold .1 when low-1; tone sine 3000 hold .1 when low",
        "104 ms aaaawzaa aaaawzaa aaaawzaa aaaawzaa aaaawzaa aaaawzaa aaaawzaa aaaatwaa")]
    public void Each_word_of_a_recipe_has_its_sound(string lines, string heard) => Same(heard, Draw(Make(lines)));

    [Theory]
    [InlineData("melody octave 4", "1 4", "1 - 2 . 3' 4, 5 6? | 1 5 1 5 1? 1? 1? 1?",
        "D4*65@0+500 E4*78@504+300 F5*97@1003+300 G3*66@1299+200 A4*90@1504+300 B4*60@1800+200 "
        + "D4*97@2000+300 A4*93@2302+200 D4*99@2505+300 A4*105@2803+200 D4*86@3498+300 D4*79@3804+200")]
    [InlineData("chord range 38 52", "1/4 5:7", "1 . 3 5 8 1, . a | 1 a 5 . 3 . 7 a",
        "D2*69@0+300 F2*81@504+300 A2*71@803+200 G2*86@999+300 G2*72@1304+200 G2*82@1797+200 "
        + "A2*98@2004+300 E2*88@2302+200 E3*110@2499+300 C3*120@3005+300 G2*120@3502+300 E2*120@3801+200")]
    [InlineData("voiced 3 range 52 70", "1/4:7 5", "x...o... | X..x1.5.",
        "F3*62@0+300 D4*62@4+296 A4*62@8+292 F3*36@1004+300 B3*36@1008+296 G4*36@1012+292 "
        + "E3*111@2003+300 C4*111@2007+296 A4*111@2011+292 E3*90@2799+200 C4*90@2803+196 A4*90@2807+192 "
        + "E3*13@3004+300 C4*13@3008+296 A4*13@3012+292 E3*72@3497+300 C4*72@3501+296 A4*72@3505+292")]
    [InlineData("voiced 4 range 48 76", "1:7/4:7 5:7/6:7", "x...x... | x...x...",
        "C3*62@0+300 A3*62@4+296 F4*62@8+292 D5*62@12+288 D3*79@1004+300 A3*79@1008+296 F4*79@1012+292 B4*79@1016+288 "
        + "G3*92@2003+300 A3*92@2007+296 E4*92@2011+292 C5*92@2015+288 A3*109@2999+300 B3*109@3003+296 F4*109@3007+292 D5*109@3011+288")]
    [InlineData("drum", "1 4", "x.oX1.58",
        "x*69@0+300 x*36@504+300 x*85@803+200 x*11@999+300 x*55@1504+300 x*82@1797+200 "
        + "x*98@2004+300 x*48@2502+300 x*119@2799+200 x*15@3005+300 x*83@3502+300 x*120@3801+200")]
    public void Each_sign_of_a_song_is_played(string reading, string chords, string pattern, string played)
    {
        Song song = Compose($"track it reed {reading}\nsection A\nchords {chords}\ndynamics -3 3\nit {pattern}\norder A");
        Same(played, string.Join(' ', Performer.Play(song).Select(note =>
            FormattableString.Invariant($"{(note.Pitch > 0 ? Scale.Name(note.Pitch) : "x")}*{note.Velocity * 100:0}@{note.Start * 1000:0}+{note.Seconds * 1000:0}"))));
    }

    [Fact]
    public void A_band_plays_on_both_sides_and_gets_fuller_with_the_heat()
    {
        const int Bars = 3;         // the last one is their tail
        Song song = Compose("""
            track tune reed melody octave 3 pan -.6 send -6
            track pair reed chord range 60 72 spread .8 gain -6
            track beat knock drum gain 3 pan .5
            track more reed voiced 3 range 60 80 hot
            section A
              chords 1 4
              tune 1 - 3 - 5 - - . | 4 - - - . . . .
              pair 1 - - - 3 - - - | 5 - - - . . . .
              beat x..ox.X.
              more x..x..x.
            order A
            """);
        Band band = new(new Synth(new Cookbook(new ContentFolder(_folder.Place))), song);
        List<float> calm = [], full = [];
        for (int bar = 0; bar < Bars; bar++)
        {
            float[] nextCalm = new float[band.BarFrames * 2], nextFull = new float[band.BarFrames * 2];
            band.Next(nextCalm, nextFull);
            calm.AddRange(nextCalm);
            full.AddRange(nextFull);
        }
        Same("left 6000 ms uxwurnge tzutsmge tzusrlgd vzwtsmfa osrpoiaa aaaaaaaa aaaaaaaa aaaaaaaa, "
            + "right 6000 ms uwusqlfb syusrmhc ryvsrmgb itvtrkca jotrplha aaaaaaaa aaaaaaaa aaaaaaaa, "
            + "hot 6000 ms txwusoif szvtsmhf tzvusmhf vzwtsngc otutrled bpqqniaa aaaaaaaa aaaaaaaa",
            $"left {Draw(Side(calm, 0))}, right {Draw(Side(calm, 1))}, hot {Draw(Side(full, 0))}");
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
        return new Synth(book).Make(book.Sounds["dish"]);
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
