namespace Clankdown.Tools;

/// <summary>The AI of rivals in the format of earlier versions: 200 lines of numbers, each found by its place. Only other people's scripts read these files; the game reads the tables.</summary>
static class MindFiles
{
    const float Percent = 100;

    /// <summary>Each situation has a line for each level of Mercy.cs: how far its odds are from the column "hard" to the column "easy".</summary>
    static readonly float[] Shares = [0, 0.4f, 0.8f, 1, 1];

    /// <summary>The format has seven. Four of them no longer exist, and get the odds of PlayerWaits.</summary>
    static readonly string[] Situations = ["PlayerWaits", "PlayerWaits", "PlayerStrikes", "PlayerWaits", "PlayerWaits", "PlayerGuards", "PlayerWaits"];

    static readonly string[] Blows = ["LP1", "LP2", "LP3", "LP4", "HP1", "HP2", "HP3"];

    public static IEnumerable<MadeFile> Make(DesignTables tables) =>
        from mind in tables["minds"]
        let name = mind["mind"] == FightTerms.MindOfFirst ? mind["mind"] : mind["mind"] + "Fight"
        let choices = tables["mind_choices"].Where(row => row["mind"] == mind["mind"]).ToArray()
        select new MadeFile($"data/AIConfig/{name}.txt", Lines(mind, choices)) { Source = MadeFile.Tables("minds", "mind_choices") };

    static IEnumerable<string> Lines(Row mind, Row[] choices)
    {
        string[] acts = [.. from greed in (float[])[0, mind.Number("special_percent")] from situation in Situations from share in Shares select Acts(situation, share, greed)];
        string[] specials = [.. from special in (string[])["100,0,0", "0,100,0", "0,0,100"] from share in Shares select special];
        return
        [
            .. acts, .. acts,
            "150", "200", "250", "0.2", "0.02,0.05", "0.6,1", $"{mind["idle_min"]},{mind["idle_max"]}", "0.5,0.7", "300",
            .. Odds("LightCombo", Blows), .. Odds("HeavyCombo", Blows), .. Odds("CounterCombo", Blows),
            .. specials, .. specials,
            .. Odds("MayCoverUp", "Shield", "Guard", "Special", "Nothing"),
            "0,0,100,0,0",
        ];

        string Acts(string situation, float share, float greed)
        {
            float rest = 1 - greed / Percent;
            return $"{Of("LightCombo")},{Of("HeavyCombo")},{Of("Shield")},{greed},{Of("Guard")},0,{Of("Wait")}";

            string Of(string choice) => $"{Odd(situation, choice, share) * rest:0.##}";
        }

        IEnumerable<string> Odds(string situation, params string[] columns) =>
            Shares.Select(share => string.Join(',', columns.Select(choice => $"{Odd(situation, choice, share):0.##}")));

        float Odd(string situation, string choice, float share) =>
            Array.Find(choices, row => row["when"] == situation && row["choice"] == choice) is { } row ? float.Lerp(row.Number("hard"), row.Easy, share) : 0;
    }
}
