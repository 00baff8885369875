/*
 * Turns the words of a menu task into conditions and checks the player's robots, cards, synergies
 * and purchases against them. The constructor sorts each word into one field by the first
 * enumeration that knows it. Category then derives from those fields which kind of goods is meant,
 * and Is and CountOwned rely on it. Robots, and the checks of robot and support cards, go through
 * Fits, where a condition that was not asked for is met. Team, ownership and card levels are read
 * anew at each call, so answers change with the saved game.
 */
using static Clankdown.Compatibility.OlderTerms;
using static Clankdown.Compatibility.OlderTerms.Properties;

namespace Clankdown.Compatibility;

/// <summary>What a task of the menu is about: money, a thing to get, or a robot with certain properties.</summary>
sealed class OlderMenuSubject
{
    readonly Deeds _toDo;
    readonly eRobotCardName? _robot;
    readonly eRobotCardTypes? _grade;
    readonly eSupportCardID? _supportCard;
    readonly ePassiveSkills? _synergy;
    readonly ePackCardID? _pack;
    /// <summary>
    /// Unlike the other fields, which keep only the last word of their kind, this one collects all
    /// properties that are named.
    /// </summary>
    readonly Properties _properties;

    /// <param name="words">Each is the name of one of these; "none" and unknown words ask for nothing.</param>
    public OlderMenuSubject(Deeds toDo, string[] words)
    {
        _toDo = toDo;
        // The order of the checks matters: a word known to several enumerations goes to the first
        // of them. For earning and spending only currencies are looked up, so the other fields
        // stay empty.
        foreach (string word in words.Where(word => !word.Trim().Equals("none", StringComparison.OrdinalIgnoreCase)))
            if (toDo is Deeds.Earn or Deeds.Spend)
                Currency = Strings.FindMember<ePurchaseType>(word);
            else if (Strings.FindMember<eRobotCardName>(word) is { } robot)
                _robot = robot;
            else if (Strings.FindMember<eRobotCardTypes>(word) is { } grade)
                _grade = grade;
            else if (Strings.FindMember<eSupportCardID>(word) is { } card)
                _supportCard = card;
            else if (Strings.FindMember<ePassiveSkills>(word) is { } synergy)
                _synergy = synergy;
            else if (Strings.FindMember<ePackCardID>(word) is { } pack)
                _pack = pack;
            else if (Strings.FindMember<Properties>(word) is { } property)
                _properties |= property;
    }

    /// <summary>
    /// Set only for earning and spending; null if the last word is no known currency, and then no
    /// money matches.
    /// </summary>
    public ePurchaseType? Currency { get; }

    /// <summary>Whether it is about a certain robot.</summary>
    public bool IsNamed => _robot != null;

    /// <summary>The player's robots that meet the conditions.</summary>
    public IEnumerable<PlayerRobotCardInfo> Robots => Saved.Game.OwnedRobotCardNameList.Where(Fits).Select(robot => robot.Card).OfType<PlayerRobotCardInfo>();

    /// <summary>What the shop calls it.</summary>
    eProductCategory Category =>
        _pack != null ? eProductCategory.PACK_DATA
        : _synergy != null ? eProductCategory.SYNERGY_PACK
        : _supportCard != null || _robot == null && Asks(support_card | boost) ? eProductCategory.SUPPORT_CARD
        : eProductCategory.ROBOT_CARD;

    /// <summary>How many such things the player has.</summary>
    public int CountOwned() => Category switch
    {
        eProductCategory.ROBOT_CARD => Robots.Count(),
        eProductCategory.SUPPORT_CARD => Saved.Game.OwnSupportCardNameList.Count(card => Is(Category, $"{card}")),
        eProductCategory.SYNERGY_PACK => Saved.Game.OwnedSynergyList.Count(synergy => Is(Category, $"{synergy}")),
        _ => 0,
    };

    /// <summary>Whether something that the player has got is such a thing. A support card has to belong to one of the right robots.</summary>
    public bool Is(eProductCategory category, string item) => category == Category && category switch
    {
        eProductCategory.ROBOT_CARD => Strings.FindMember<eRobotCardName>(item) is { } robot && Fits(robot),
        eProductCategory.SUPPORT_CARD => Strings.FindMember<eSupportCardID>(item) is { } card && (_supportCard ?? card) == card
            && Strings.FindMember<eRobotCardName>(item.Split('_')[0]) is { } owner && Fits(owner),
        eProductCategory.PACK_DATA => item == $"{_pack}",
        _ => Strings.FindMember<ePassiveSkills>(item) is { } synergy && synergy == _synergy
            && synergy.Info is { appliedOn: PassiveSkills.AppliedOn.Player_Team } skill && Saved.Stats.isOwnAllRobotInSynergy(skill),
    };

    /// <summary>Whether a robot of the player meets the task's conditions.</summary>
    public bool Fits(eRobotCardName robot)
    {
        // A condition that is null is replaced by the robot's own value, so the comparison passes.
        // A robot without a card never fits.
        if (robot.Card is not { } card || (_robot ?? robot) != robot || (_grade ?? card.RobotCardType) != card.RobotCardType)
            return false;

        // The group that "all" and the synergy refer to: the present team for equipping, otherwise
        // every robot owned.
        List<eRobotCardName> robots = _toDo == Deeds.Equip
            ? [.. Saved.Game.Team.Select(member => member.m_eRobotName)] : Saved.Game.OwnedRobotCardNameList;
        // Each line passes if its property is not asked for. With "all", the synergy has to be
        // that of the whole group; without it, the robot only has to be among those that share
        // one. Details such as sp_1 or damage are looked at only together with upgrade or
        // support_card.
        return (!Asks(rank_up) || Have(robots, card, one => one.RobotRank > eRobotRanks.Normal))
            && (!Asks(level_up) || Have(robots, card, one => one.CurrentLevel > 1))
            && (!Asks(synergy) || (Asks(all) ? robots.Synergy != ePassiveSkills.None
                : PassiveSkills.Instance.GetMatchingSynergyRobots(robots).Contains(robot)))
            && (!Asks(upgrade) || IsUpgraded(card.m_objSpecialPower))
            && (!Asks(support_card) || HasSupport(robot));
    }

    /// <summary>
    /// Given several properties, one of them is enough: support_card | boost is true if either was
    /// named.
    /// </summary>
    bool Asks(Properties what) => (_properties & what) != 0;

    /// <summary>
    /// The robot itself has to meet the condition in any case; with "all", so does every other in
    /// the group, and one without a card fails it.
    /// </summary>
    bool Have(List<eRobotCardName> robots, RobotCardInfo card, Predicate<RobotCardInfo> what) =>
        what(card) && (!Asks(all) || robots.TrueForAll(robot => robot.Card is { } other && what(other)));

    bool IsUpgraded(SpecialPower power)
    {
        // Level 1 is the starting point here, so a special counts as upgraded from level 2.
        bool first = power.GetDamageLevel(0) > 1, second = power.GetDamageLevel(1) > 1, third = power.GetDamageLevel(2) > 1;
        // The switch looks only at specials below the highest one unlocked. With SP_3 unlocked and
        // levels 2, 1, 1, the robot passes, but not if "all" is asked. The conditions after the
        // switch apply to each of its cases, and want the named special both upgraded and
        // unlocked.
        return power.MaxSPUnlockLevel switch
        {
            eSpecialPowerType.SP_3 => Asks(all) ? first && second : first || second,
            eSpecialPowerType.SP_2 => first,
            _ => true,
        }
            && (!Asks(sp_1) || first && power.MaxSPUnlockLevel >= eSpecialPowerType.SP_1)
            && (!Asks(sp_2) || second && power.MaxSPUnlockLevel >= eSpecialPowerType.SP_2)
            && (!Asks(sp_3) || third && power.MaxSPUnlockLevel >= eSpecialPowerType.SP_3);
    }

    bool HasSupport(eRobotCardName robot)
    {
        // No list and an empty list both mean that the robot has no support, whatever else is
        // asked.
        if (SupportCardInfo.Instance.GetOwnedSupportCardListForRobot(robot) is not { Count: > 0 } cards)
            return false;

        // Boost alone needs one overclocked card. With "all", the robot needs at least
        // CaregoryCards cards, and together with boost each of them has to be overclocked.
        return (!Asks(boost) || cards.Exists(card => card.IsOverclocked))
            && (!Asks(all) || cards.Count >= SupportCardInfo.CaregoryCards && (!Asks(boost) || cards.TrueForAll(card => card.IsOverclocked)))
            && (!Asks(damage) || HasKind(eSupportCardType.Damage))
            && (!Asks(health) || HasKind(eSupportCardType.Health));

        // With boost, a card of the right kind is not enough; it has to be overclocked too.
        bool HasKind(eSupportCardType kind) => cards.Find(card => card.m_eSupportCardType == kind) is { } found && (!Asks(boost) || found.IsOverclocked);
    }
}
