namespace Clankdown.Game;

/// <summary>
/// Writes down what players do (analytics): a line for each event, in a file that never leaves this computer (<see cref="Analytics"/>).
/// Most of it is heard from the game (<see cref="HeardStatistics"/>). Where no event tells enough, a page says what has happened:
/// <code>
/// Statistics.Note("Tier_Select", "Tier_2");
/// </code>
/// </summary>
public static class Statistics
{
    const string Gold = "2", DigiPoints = "3", OtherWay = "-1";
    const int MoneyFields = 10;

    /// <summary>These are only written after the tutorial, and "FTUE" only during it.</summary>
    static readonly HashSet<string> AfterTutorial =
    [
        "Ladder_Complete", "OOC", "Quest_Active", "Quest_Completed", "Quests_Clicked", "Robot_Level_Up",
        "Team_Edited", "Tier_Completed", "Upgrade_Robot", "Upgrade_Robot_Clicked", "Upgrade_Showcase",
    ];

    /// <summary>The page that the player sees.</summary>
    public static string Page => MainMenuContoller.Instance?.Page?.Node.Name ?? "";

    public static void Note(string name, params ReadOnlySpan<object?> fields) => Write(name, string.Join(';', fields));

    /// <summary>The player has received something. Points are written with the new balance.</summary>
    public static void NoteEarned(string name, eRewardTypes kind, object amount, params ReadOnlySpan<object?> fields)
    {
        string line = MoneyLine(fields, "Source");
        if (kind == eRewardTypes.GoldPoint)
            Write(name, line, Gold, $"{amount}", $"{Saved.Wallet.GoldPoint}");
        else if (kind == eRewardTypes.DigiPoint)
            Write(name, line, DigiPoints, $"{amount}", $"{Saved.Wallet.DigiPoint}");
        else
            Write(name, line);
    }

    /// <summary>The player has paid for something.</summary>
    public static void NoteSpent(string name, ePurchaseType way, int price, params ReadOnlySpan<object?> fields)
    {
        string line = MoneyLine(fields, "Sink");
        if (way == ePurchaseType.GOLD_POINTS)
            Write(name, line, Gold, $"{price}", $"{Saved.Wallet.GoldPoint}");
        else if (way == ePurchaseType.DIGI_POINTS)
            Write(name, line, DigiPoints, $"{price}", $"{Saved.Wallet.DigiPoint}");
        else
            Write(name, line, OtherWay, OtherWay, OtherWay);
    }

    /// <summary>Eleven fields. The last one says whether something came or went.</summary>
    static string MoneyLine(ReadOnlySpan<object?> fields, string way) =>
        string.Join(';', fields) + new string(';', MoneyFields - fields.Length + 1) + way;

    static void Write(string name, string line, string currency = "", string amount = "", string balance = "")
    {
        bool isWanted = name == "FTUE" ? Course.IsActive : !Course.IsActive || !AfterTutorial.Contains(name);
        if (isWanted)
            Analytics.Write(name, line, currency, amount, balance);
    }
}
