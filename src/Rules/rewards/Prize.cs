namespace Clankdown.Rules;

/// <summary>What a row of fight_rewards.csv or daily_rewards.csv pays: points, energy, a card, or one that is drawn.</summary>
public abstract class Prize
{
    /// <summary>A card that is drawn has no name before.</summary>
    public Gift Gift = new(eRewardTypes.None);

    /// <summary>The robots of which a card may be drawn.</summary>
    public List<eRobotCardName> Robots = [];

    /// <summary>Whether those that the player has come first; otherwise, those that are missing do.</summary>
    public bool PrefersOwned;

    /// <summary>The kind of support card.</summary>
    public eSupportCardType Support = eSupportCardType.None;

    /// <summary>Draws the card. What has been drawn stays.</summary>
    public void Draw(Random chance)
    {
        if (Robots.Count == 0 || Gift.Robot != eRobotCardName.none)
            return;

        eRobotCardName[] best = [.. Robots.GroupBy(Rank).MinBy(group => group.Key)!];
        eRobotCardName robot = best[chance.Next(best.Length)];
        Gift = Gift with { Robot = robot, SupportCard = robot.SupportCard(Support) };

        int Rank(eRobotCardName robot) => (robot.IsOwned == PrefersOwned ? 0 : 2) + (robot.SupportCard(Support).IsOwned ? 1 : 0);     // a second support card helps nobody
    }

    /// <summary>Reads what it pays. For the value "None", the next columns say which cards may be drawn. False if there is a mistake.</summary>
    private protected bool ReadGift(Row row)
    {
        if (row["value"] != "None")
            return Gift.Read(row, out Gift);
        if (!row.Enum("type", out eRewardTypes kind))
            return false;

        Gift = new(kind);
        return ReadDraw(row);
    }

    bool ReadDraw(Row row)
    {
        string among = row["among"];
        eRobotCardTypes grade = eRobotCardTypes.any;
        PrefersOwned = among is "all" or "owned";
        if (among is not ("all" or "owned" or "unowned"))
            return row.Enums("among", out Robots);
        if (among != "all" && !row.Enum("grade", out grade) || Gift.Kind == eRewardTypes.SupportCard && !row.Enum("kind", out Support))
            return false;

        Robots = RobotCatalogue.Instance.Of(grade);
        return true;
    }
}
