using static Clankdown.Rules.QuestTarget;

namespace Clankdown.Rules;

/// <summary>What a task asks for and pays: a row of quests.csv, whose first lines explain the columns.</summary>
public record QuestTerms
{
    public ToDo Deed { get; init; }

    /// <summary>How often it has to be done; 0: never.</summary>
    public int Times { get; init; }

    /// <summary>In how many won fights; 0: in any fights together.</summary>
    public int Fights { get; init; }

    /// <summary>Names or conditions of the player's robots. A task of the menu may also name a crate or a currency.</summary>
    public string[] Subject { get; init; } = [];
    public string[] Rivals { get; init; } = [];

    /// <summary>The blows that count.</summary>
    public Actions Blows { get; init; }

    /// <summary>The share of a quick-time event that has to succeed.</summary>
    public float Share { get; init; } = 1;

    /// <summary>The special that has to be upgraded; null: any.</summary>
    public eSpecialPowerType? Special { get; init; }

    /// <summary>Null if it pays nothing.</summary>
    public Gift? Reward { get; init; }

    /// <summary>The price to skip it; null if that is impossible.</summary>
    public (ePurchaseType Currency, int Amount)? SkipPrice { get; init; }

    public bool IsOfMenu => QuestTarget.IsOfMenu(Deed);

    /// <summary>What is counted: "Hit;LP", "Buy;silver". If a new version of the game only changes how often, players keep their counts.</summary>
    public string Counted => $"{Deed};{(IsOfMenu ? string.Join(':', Subject) : Blows)}";

    /// <summary>Null if the row has a mistake, which is reported.</summary>
    public static QuestTerms? Read(Row row)
    {
        if (!(row.Enum("deed", out ToDo deed) & row.Int("number", out int times) & row.Int("wins", out int wins, otherwise: 0)
            & Gift.Read(row, out Gift reward) & row.Int("skip", out int price) & row.Enum("currency", out ePurchaseType currency)))
            return null;

        QuestTerms terms = new()
        {
            Deed = deed,
            Times = times,
            Fights = wins,
            Subject = row["robot"].Split(':', StringSplitOptions.RemoveEmptyEntries),
            Rivals = row["rival"].Split(':', StringSplitOptions.RemoveEmptyEntries),
            Reward = reward,
            SkipPrice = (currency, price),
        };

        string what = row["what"];
        if (what == "")
            return terms;
        if (terms.IsOfMenu)
            return Strings.FindMember<eSpecialPowerType>(what) is { } special ? terms with { Special = special } : terms with { Subject = [what] };
        if (Numeral.TryRead(what, out float share))
            return terms with { Share = share };
        return row.Enum("what", out Actions blows) ? terms with { Blows = blows } : null;
    }
}
