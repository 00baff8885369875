namespace Clankdown.Engine;

/// <summary>
/// Korean characters, each put together from two to four letters in its square. The typeface's file has the letters,
/// each in a box of 10 × 10.
/// </summary>
sealed class Hangul
{
    /// <summary>A part of the square, from 0 to 1.</summary>
    readonly record struct Box(float Left, float Low, float Right, float High)
    {
        const float HalfGap = 0.07f, Wider = 0.05f;      // for a pair of letters: half of the gap between them, and additional width

        public Box First => this with { Right = Left + (Right + Wider - Left) * (0.5f - HalfGap) };

        public Box Second => this with { Left = Right + Wider - (Right + Wider - Left) * (0.5f - HalfGap), Right = Right + Wider };

        public StrokePoint Place(StrokePoint point) =>
            point with { X = Left + point.X / Side * (Right - Left), Y = Low + point.Y / Side * (High - Low) };
    }

    /// <summary>Where the parts stand: vowels have a part below the first letter, one beside it, or both.</summary>
    readonly record struct Plan(Box First, Box Below, Box Beside, Box Last);

    const char From = '가', To = '힣';
    const float Side = 10;
    const string Firsts = "ㄱㄲㄴㄷㄸㄹㅁㅂㅃㅅㅆㅇㅈㅉㅊㅋㅌㅍㅎ", Vowels = "ㅏㅐㅑㅒㅓㅔㅕㅖㅗㅘㅙㅚㅛㅜㅝㅞㅟㅠㅡㅢㅣ", Lasts = " ㄱㄲㄳㄴㄵㄶㄷㄹㄺㄻㄼㄽㄾㄿㅀㅁㅂㅄㅅㅆㅇㅈㅊㅋㅌㅍㅎ";
    const string LyingVowels = "ㅗㅛㅜㅠㅡ";

    static readonly Dictionary<char, string> Pairs =
        "ㄲㄱㄱ ㄸㄷㄷ ㅃㅂㅂ ㅆㅅㅅ ㅉㅈㅈ ㄳㄱㅅ ㄵㄴㅈ ㄶㄴㅎ ㄺㄹㄱ ㄻㄹㅁ ㄼㄹㅂ ㄽㄹㅅ ㄾㄹㅌ ㄿㄹㅍ ㅀㄹㅎ ㅄㅂㅅ ㅘㅗㅏ ㅙㅗㅐ ㅚㅗㅣ ㅝㅜㅓ ㅞㅜㅔ ㅟㅜㅣ ㅢㅡㅣ"
            .Split(' ').ToDictionary(pair => pair[0], pair => pair[1..]);

    static readonly Plan
        Upright = new(new(0, 0.12f, 0.49f, 0.92f), default, new(0.66f, 0, 1, 1), default),
        UprightClosed = new(new(0, 0.52f, 0.49f, 1), default, new(0.66f, 0.42f, 1, 1), new(0.14f, 0, 0.95f, 0.30f)),
        Lying = new(new(0.14f, 0.50f, 0.86f, 1), new(0, 0.04f, 1, 0.34f), default, default),
        LyingClosed = new(new(0.14f, 0.68f, 0.86f, 1), new(0, 0.40f, 1, 0.56f), default, new(0.12f, 0, 0.88f, 0.28f)),
        Both = new(new(0, 0.52f, 0.52f, 1), new(0, 0.08f, 0.62f, 0.36f), new(0.72f, 0, 1, 1), default),
        BothClosed = new(new(0, 0.70f, 0.52f, 1), new(0, 0.40f, 0.60f, 0.56f), new(0.72f, 0.38f, 1, 1), new(0.14f, 0, 0.95f, 0.26f));

    readonly Dictionary<char, Stroke[]> _letters = [];

    public void Add(char letter, Stroke[] strokes) => _letters[letter] = strokes;

    /// <summary>The strokes of a character in a square of 1 × 1; null for others.</summary>
    public Stroke[]? Compose(char c)
    {
        if (c is < From or > To)
            return null;

        (int rest, int last) = Math.DivRem(c - From, Lasts.Length);
        (int first, int vowel) = Math.DivRem(rest, Vowels.Length);
        string below = "", beside = "";
        if (Pairs.TryGetValue(Vowels[vowel], out string? parts))
            (below, beside) = (parts[..1], parts[1..]);
        else if (LyingVowels.Contains(Vowels[vowel]))
            below = $"{Vowels[vowel]}";
        else
            beside = $"{Vowels[vowel]}";
        bool isClosed = last > 0;
        Plan plan = (below != "", beside != "", isClosed) switch
        {
            (false, _, false) => Upright,
            (false, _, true) => UprightClosed,
            (true, false, false) => Lying,
            (true, false, true) => LyingClosed,
            (true, true, false) => Both,
            _ => BothClosed,
        };
        return
        [
            .. Put(Firsts[first], plan.First),
            .. below.SelectMany(part => Put(part, plan.Below)),
            .. beside.SelectMany(part => Put(part, plan.Beside)),
            .. isClosed ? Put(Lasts[last], plan.Last) : [],
        ];
    }

    IEnumerable<Stroke> Put(char letter, Box box) =>
        Pairs.TryGetValue(letter, out string? pair)
            ? Put(pair[0], box.First).Concat(Put(pair[1], box.Second))
            : _letters.GetValueOrDefault(letter, []).Select(stroke => stroke with { Points = [.. stroke.Points.Select(box.Place)] });
}
