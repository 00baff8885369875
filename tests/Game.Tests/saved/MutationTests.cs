using System.Numerics;
using System.Text;
using Clankdown.Art;
using Clankdown.Bot;

namespace Clankdown.Tests;

/// <summary>Whatever a download or a broken disk does to a table or a saved record: the game says so and goes on.</summary>
public sealed class MutationTests
{
    const int Workers = 3;
    const float FightSeconds = 20;

    static readonly string[] Splinters =
    [
        "", ",", ",,,,,,,,,,,,,,,,,,,,", "-1", "0", "99999999999", "2147483647", "-2147483648",
        "1e38", "NaN", "0.3", "None", "none", "all", "any", "#", "#EOF", "\n", "\r\n",
        "_DATA_START", "_DATA_END", "#Ladder_Start", "#Ladder_End", "#Fight", "#Opponent",
        "$", ":", "-", "|||", "||||", "Ω\0", "MaxLevels", "PassiveSkill_80", "RobotCard",
    ];

    static readonly string[] Records =
        ["PlayerGameData", "Wallet", "SettingData", "TauntData", "GameStatsData", "RobotImageShared", "ghostface_card", "ghostface_SP", "ghostface_Energy"];

    static readonly (string Path, string Text)[] Tables = [.. SmallTables.All.Where(table => table.Path != "../aliases.txt")];

    /// <summary>What the robots of a trial fight and their minds are made of.</summary>
    static readonly string[] FightTables =
    [
        "../tables/styles.csv", "../tables/clip_events.csv", "../tables/minds.csv", "../tables/balance.csv",
        "../tables/qte.csv", "../tables/buffs.csv", "../tables/skills.csv",
    ];

    [Fact]
    public void Damaged_tables_and_records_never_stop_the_game() => Repeat(Amount.Of(sample: 3_000, full: 100_000), Play, folder =>
    {
        foreach ((string path, string text) in Tables.Append(("../aliases.txt", "")))
            Write(folder, path, text);
    });

    [Fact]
    public void Damaged_tables_of_a_fight_never_stop_it() => Repeat(Amount.Of(sample: 60, full: 3_000), PlayFight, folder => ContentCopy.Make(folder));

    static void Repeat(int count, Func<string, int, string?> play, Action<string> fill)
    {
        List<string>[] faults = [.. Enumerable.Range(0, Workers).Select(_ => new List<string>())];
        Parallel.For(0, Workers, new ParallelOptions { MaxDegreeOfParallelism = Workers }, worker =>
        {
            using ScratchFolder folder = new();
            fill(folder.Place);
            for (int seed = worker; seed < count && faults[worker].Count < 5; seed += Workers)
                if (play(folder.Place, seed) is { } fault)
                    faults[worker].Add(fault);
        });
        Assert.True(faults.All(fault => fault.Count == 0), string.Join("\n\n", faults.SelectMany(fault => fault)));
    }

    static string? PlayFight(string folder, int seed)
    {
        Random chance = new(seed);
        string damaged = FightTables[chance.Next(FightTables.Length)], whole = File.ReadAllText(Path.Combine(folder, "data", damaged));
        Write(folder, damaged, Mutate(whole, chance));
        DeafHost host = new(folder);
        Exception? fault;
        using (App app = new(host, seed))
        {
            new ContentFolder(folder).StandIn();
            ArtContent.Register();
            FightBot bot = new(Skill.Practised, seed);
            fault = Record.Exception(() =>
            {
                new TrialFight().Start();
                while (Clock.Real.Now < FightSeconds)
                    app.Step(bot.Play());
            });
        }
        Write(folder, damaged, whole);
        return fault == null && host.Fault == null ? null : $"{damaged}, seed {seed}: {fault?.ToString() ?? host.Fault}";
    }

    /// <summary>One damaged thing, then all that a player would notice of it.</summary>
    static string? Play(string folder, int seed)
    {
        Random chance = new(seed);
        DeafHost host = new(folder);
        using App app = new(host, seed);
        new ContentFolder(folder).StandIn();
        string damaged;
        Exception? fault;
        if (chance.Next(4) == 0)
        {
            UseEverything();
            Saved.Stats.SaveToPrefs();
            damaged = Records[chance.Next(Records.Length)];
            Prefs.Set(damaged, Mutate(Prefs.GetText(damaged), chance));
            App.Forget<PlayerGameData>();
            App.Forget<StatsData>();
            fault = Record.Exception(UseEverything);
        }
        else
        {
            (damaged, string text) = Tables[chance.Next(Tables.Length)];
            Write(folder, damaged, Mutate(text, chance));
            fault = Record.Exception(UseEverything);
            Write(folder, damaged, text);
        }
        return fault == null && host.Fault == null ? null : $"{damaged}, seed {seed}: {fault?.ToString() ?? host.Fault}";
    }

    static void UseEverything()
    {
        Course.Now.Resume();
        PlayerGameData game = Saved.Game;
        foreach (eRobotCardName robot in new[] { eRobotCardName.ronin, eRobotCardName.ghostface, eRobotCardName.tyrant })
        {
            game.IncreaseRobotCardByValue(robot, 1);
            _ = robot.Card!.CurrentAPS;
            GameCalculation.Instance.GetAPS(robot, robot.Card!.CurrentLevel, eRobotRanks.Elite5);
            _ = robot.Card!.HasSupport;
        }

        game.IncreaseSupportCardByValue(eSupportCardID.ghostface_DamageCard, 1);
        for (int ladder = 0; ladder < new CareerPlace().WorksInfo.m_ListCurrentladderInfo.Count; ladder++)
        {
            for (int fight = 0; fight < new CareerPlace(0, ladder).LadderInfo.m_ListFightInfo.Count; fight++)
            {
                Fights.Chosen = Career.FightAt(Career.Playing = new(0, ladder, fight));
                Fights.Drain(Saved.Game.Team, 1);
                Fights.Chosen!.Experience(5, isWon: true);
                Fights.Chosen!.Coins(false);
                _ = Fights.Chosen!.Bonus;
                FightRewardSystem.Instance.DrawNext(new(0, ladder, fight)).ForEach(FightRewardSystem.Instance.ProcessReward);
            }
        }

        GameCalculation.Instance.GetXpRequiredForLevelUp(int.MaxValue);
        _ = ShopData.Instance.Of(eProductCategory.BUFF);
        GachaSystem.Instance.Bundles.GetValueOrDefault(ePackCardID.CUSTOM_PACK_1);
        _ = (FightRewardSystem.Instance.TotalOf(0), Saved.Stats);
    }

    static string Mutate(string text, Random chance)
    {
        StringBuilder mutated = new(text);
        for (int i = chance.Next(1, 4); i > 0 && mutated.Length > 0; i--)
        {
            int from = chance.Next(mutated.Length), length = Math.Min(chance.Next(1, 1 << chance.Next(1, 8)), mutated.Length - from);
            switch (chance.Next(5))
            {
                case 0:
                    mutated.Remove(from, length);
                    break;
                case 1:
                    mutated.Insert(chance.Next(mutated.Length), mutated.ToString(from, length));
                    break;
                case 2:
                    mutated[from] = (char)chance.Next(1, 256);
                    break;
                default:
                    (int start, int end) = Field(mutated.ToString(), from);
                    mutated.Remove(start, end - start).Insert(start, Splinters[chance.Next(Splinters.Length)]);
                    break;
            }
        }
        return mutated.ToString();
    }

    static (int Start, int End) Field(string text, int at)
    {
        char[] ends = [',', '\n', '|', ':'];
        int start = at == 0 ? 0 : text.LastIndexOfAny(ends, at - 1) + 1, end = text.IndexOfAny(ends, at);
        return (start, end < 0 ? text.Length : end);
    }

    static void Write(string folder, string path, string text)
    {
        string file = Path.Combine(folder, "data", path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    /// <summary>Hears of nothing but exceptions.</summary>
    sealed class DeafHost(string folder) : IHost
    {
        public string? Fault { get; private set; }
        public Vector2 Window => new(1280, 720);
        public string Gpu => "none";
        public string Folder => Path.Combine(folder, "saves");
        public bool FullScreen { get; set; }
        public Task<bool> OpenPage(Uri address) => Task.FromResult(true);
        public Task<byte[]> TakePicture() => Task.FromResult<byte[]>([]);
        public void Log(LogLevel level, string text) => Fault ??= level == LogLevel.Error && text.Contains("\n   at ") ? text : null;
    }
}
