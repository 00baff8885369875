namespace Clankdown.Rules;

/// <summary>Draws a card for rewards that only say what kind of robot it is for.</summary>
static class CardChoice
{
    static readonly eSupportCardType[] Kinds = [eSupportCardType.Damage, eSupportCardType.Health, eSupportCardType.Battery_Regeneration];

    public static List<eRobotCardName> RobotsOf(eRobotCardTypes grade) => RobotCatalogue.Instance.Of(grade);

    /// <summary>A robot with this status. If there is none, any of the list, unless the status is required.</summary>
    public static eRobotCardName Robot(Random chance, List<eRobotCardName> robots, eRobotStatus status, bool mustBe = false)
    {
        List<eRobotCardName> others = mustBe ? [] : robots;
        List<eRobotCardName> owned = robots.FindAll(robot => robot.IsOwned);
        List<eRobotCardName> promoted = owned.FindAll(robot => robot.Card?.RobotRank > 0);
        return status switch
        {
            eRobotStatus.owned => OneOf(chance, owned, others),
            eRobotStatus.unowned => OneOf(chance, [.. robots.Except(owned)], others),
            eRobotStatus.promoted => OneOf(chance, promoted, mustBe ? [] : owned, others),
            eRobotStatus.any => OneOf(chance, robots),
            _ => eRobotCardName.none,
        };
    }

    /// <summary>Picks a robot from the first list that is not empty.</summary>
    public static eRobotCardName OneOf(Random chance, params ReadOnlySpan<List<eRobotCardName>> lists)
    {
        foreach (List<eRobotCardName> list in lists)
            if (list.Count > 0)
                return list[chance.Next(list.Count)];
        return eRobotCardName.none;
    }

    /// <summary>The robot's own support card of a kind; none if it has no such card.</summary>
    public static eSupportCardID SupportCard(eRobotCardName robot, eSupportCardType kind)
    {
        string? card = kind switch
        {
            eSupportCardType.Health => $"{robot}_HealthCard",
            eSupportCardType.Damage => $"{robot}_DamageCard",
            eSupportCardType.Battery_Regeneration => $"{robot}_BatteryRegenCard",
            _ => null,
        };
        return Strings.FindMember<eSupportCardID>(card) ?? eSupportCardID.None;
    }

    public static eSupportCardType AnyKind(Random chance) => Kinds[chance.Next(Kinds.Length)];
}

/// <summary>Whether the player has a robot.</summary>
public enum eRobotStatus
{
    None = -1,
    owned,
    unowned,
    promoted,
    any,
}

/// <summary>
/// Draws cards that the player sees before taking them. Each draw has a fixed result: closing the game to draw again gives the same card.
/// </summary>
static class Luck
{
    const string Key = "Luck";
    const int Apart = 1_000_003;        // draws of neighbouring numbers would fall alike

    /// <param name="draw">Its number: each has its own result.</param>
    public static Random Of(int draw)
    {
        if (!Prefs.Has(Key))
            Prefs.Set(Key, App.Current.Random.Next());
        return new Random(unchecked(Prefs.GetInt(Key) + draw * Apart));
    }
}
