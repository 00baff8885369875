namespace Clankdown.Compatibility.Files;

/// <summary>The AI of rivals in the format of earlier versions: 200 lines of numbers, each found by its place. Only other people's scripts read these files; the game reads the table.</summary>
static class MindFiles
{
    const int Situations = 7, PlayerStrikes = 2;
    const float Percent = 100, Waits = 50;      // it waits before each combo

    /// <summary>Each choice has a line for each of five levels: how far the odds to cover up are from "cover_hard" to "cover_easy". All others are the same in all levels.</summary>
    static readonly float[] Shares = [0, 0.25f, 0.5f, 0.75f, 1];

    public static IEnumerable<MadeFile> Make() =>
        from mind in Table.Rows("minds")
        let name = mind["mind"] == PracticeMind.Row ? mind["mind"] : mind["mind"] + "Fight"
        select new MadeFile($"AIConfig/{name}.txt", Lines(mind));

    static IEnumerable<string> Lines(Row mind)
    {
        string[] acts =
        [
            .. from special in (float[])[0, mind.Number("special")]
               from situation in Enumerable.Range(0, Situations)
               from line in Repeat(Acts(special, situation == PlayerStrikes ? mind.Number("guard") : 0))
               select line,
        ];
        string[] specials = [.. ((string[])["100,0,0", "0,100,0", "0,0,100"]).SelectMany(Repeat)];
        return
        [
            .. acts, .. acts,
            "150", "200", "250", "0.2", "0.02,0.05", "0.6,1", $"{mind["idle_min"]},{mind["idle_max"]}", "0.5,0.7", "300",
            .. Repeat($"{Lengths("light", 4)},0,0,0"), .. Repeat($"0,0,0,0,{Lengths("heavy", 3)}"), .. Repeat("0,0,50,0,0,0,50"),
            .. specials, .. specials,
            .. Shares.Select(share => float.Lerp(mind.Number("cover_hard"), mind.Number("cover_easy"), share)).Select(cover => $"{cover:0.##},0,0,{Percent - cover:0.##}"),
            "0,0,100,0,0",
        ];

        string Acts(float special, float guard)
        {
            float rest = Percent - special;
            guard *= rest / Percent;
            rest -= guard;
            float wait = Waits * rest / Percent;
            rest -= wait;
            float heavy = mind.Number("heavy") * rest / Percent;
            return $"{rest - heavy:0.##},{heavy:0.##},0,{special},{guard:0.##},0,{wait:0.##}";
        }

        string Lengths(string combo, int most)
        {
            int min = mind.Whole(combo + "_min"), max = mind.Whole(combo + "_max");
            return string.Join(',', Enumerable.Range(1, most).Select(blows => blows < min || blows > max ? "0" : $"{Percent / (max - min + 1):0.##}"));
        }
    }

    static IEnumerable<string> Repeat(string line) => Enumerable.Repeat(line, Shares.Length);
}
