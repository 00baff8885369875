namespace Clankdown.Tools;

/// <summary>Reads all tables with the game's own code, which reports each mistake with its line and column.</summary>
static class TableReading
{
    /// <summary>The columns that have to be unique together. Tables that are not listed have other checks for this.</summary>
    static readonly Dictionary<string, string[]> Keys = new()
    {
        ["balance"] = ["name"],
        ["prices"] = ["item"],
        ["packs"] = ["pack", "set"],
        ["special_unlocks"] = ["special", "grade", "level"],
        ["specials"] = ["special", "level"],
        ["scoreboards"] = ["board"],
        ["fight_rewards"] = ["number"],     // saved games contain them
        ["minds"] = ["mind"],
        ["roster"] = ["id"],
        ["support_cards"] = ["card"],
        ["skills"] = ["id"],
        ["buffs"] = ["buff"],
        ["achievements"] = ["name"],
    };

    static readonly Action[] Readers =
    [
        ReadBalance,
        () => _ = GameCalculation.Instance,
        () => _ = RobotCatalogue.Instance,
        () => _ = FrameData.Instance,
        () => _ = ClipEventTable.Instance,
        () => _ = QTEStructure.Load(),
        () => _ = PassiveSkills.Instance,
        () => _ = BuffSystem.Instance,
        () => _ = SupportCardInfo.Instance,
        () => _ = Career.AllWorks,
        () => _ = FightRewardSystem.Instance,
        () => _ = new DailyCalendar(),
        () => _ = Categories.Instance,
        () => _ = QuestSystem.Instance,
        AchievementsController.Init,
        () => _ = ShopData.Instance,
        () => _ = GachaSystem.Instance,
        () => _ = Season.Name,
        () => _ = News.All,
        () => _ = Parcels.Waiting,
        () => _ = ReelPlace.All,
        () => Array.ForEach([.. Table.Rows("minds")], row => NewAISettings.Load(row["mind"])),
        () => _ = NewAISettings.Load(LessonFight.PracticeMind),       // the others are compared with the works
    ];

    /// <summary>Logs mistakes that make a table unreadable: the game leaves out the row.</summary>
    public static void Run()
    {
        foreach (Action read in Readers)
            read();
        FindRepeated();
        NameCheck.FindMissing();
        QuestCheck.Check();
    }

    /// <summary>Each number is a property, or a method for a blow or a grade.</summary>
    static void ReadBalance()
    {
        foreach (System.Reflection.PropertyInfo number in typeof(Balance).GetProperties())
            number.GetValue(null);
        foreach (eCharacterState blow in Enum.GetValues<eCharacterState>().Where(StateGroups.IsBlow))
            Balance.Damage(blow);
        foreach (eRobotCardTypes grade in (eRobotCardTypes[])[eRobotCardTypes.bronze, eRobotCardTypes.silver, eRobotCardTypes.gold])
            _ = Balance.Promotion(grade) + Balance.GuestDiscount(grade);

        string[] known = [.. typeof(Balance).GetMembers().Select(member => member.Name), .. Enum.GetNames<eCharacterState>()];
        foreach (Row row in Table.Rows("balance").Where(row => !known.Contains(row["name"].Split('_')[0])))
            row.Wrong("name", row["name"], "changes nothing: Balance.cs does not read it");
    }

    static void FindRepeated()
    {
        foreach ((string table, string[] key) in Keys)
            foreach (IGrouping<string, Row> rows in Table.Rows(table).GroupBy(row => string.Join(' ', key.Select(field => row[field]))))
                if (rows.Count() > 1)
                    rows.Last().Wrong(key[^1], rows.Last()[key[^1]], $"is in line {rows.First().Line} already");
    }
}
