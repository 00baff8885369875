using static Clankdown.Game.QuestTarget.Properties;

namespace Clankdown.Game;

/// <content>Counting in the menu.</content>
public sealed partial class QuestTarget
{
    static PlayerGameData Saved => PlayerGameData.Instance;

    /// <summary>
    /// The || stops at the first robot that meets the objective. With a limit of 2 and a count of
    /// 0, two fitting robots fill it and the third is not looked at.
    /// </summary>
    void OnRobotsEquipped(eRobotCardName first, eRobotCardName second, eRobotCardName third) =>
        _ = Validate(eProductCategory.ROBOT_CARD, $"{first}", 1, false) || Validate(eProductCategory.ROBOT_CARD, $"{second}", 1, false)
            || Validate(eProductCategory.ROBOT_CARD, $"{third}", 1, false);

    /// <summary>
    /// The level passed here is not what decides: Reach reads the card itself. The count matters
    /// only for points and energy.
    /// </summary>
    void OnRobotLevelUp(eRobotCardName robot, int level) => Validate(eProductCategory.ROBOT_CARD, $"{robot}", level, false);
    void OnRobotRankUp(eRobotCardName robot, eRobotRanks rank) => Validate(eProductCategory.ROBOT_CARD, $"{robot}", (int)rank, false);
    void OnItemPurchased(eProductCategory category, string item, int quantity) => Validate(category, item, quantity, false);
    void OnSPUnlock(eRobotCardName robot, eSpecialPowerType special) => Validate(eProductCategory.SP_UNLOCK, $"{robot}", (int)special, false);
    void OnUpgradeSP(eRobotCardName robot, eSpecialPowerType special, int level) => Validate(eProductCategory.SP_UPGRADE, $"{robot}", (int)special, false);

    void OnMoney(ePurchaseType currency, eProcessType process, int quantity)
    {
        // The cast needs both enums to give these two currencies the same numbers; other
        // currencies are not counted.
        if (currency is ePurchaseType.GOLD_POINTS or ePurchaseType.DIGI_POINTS)
            Validate((eProductCategory)currency, $"{process}", quantity, false);
    }

    /// <summary>Counts what the player has already; true when that is enough.</summary>
    public bool PreCheck(bool bForced)
    {
        // Force replaces only bIsValid. A completed objective, or one with bSkipPreCheck, is left
        // alone even then.
        if (type != QuestType.Menu || !(bIsValid || bForced) || bCompleted || bSkipPreCheck)
            return false;
        // The names are copied, so a change to the list during the checks cannot break the loop;
        // OfType drops names without a card.
        IEnumerable<PlayerRobotCardInfo> robots = Saved.OwnedRobotCardNameList.ToArray().Select(Career.GetOwnedRobotCardInfo).OfType<PlayerRobotCardInfo>();
        // Any stops at the first success, but the cards before it may have counted already. For a
        // purchase of robots with limit 3, the third fitting card ends the search. Equipping,
        // earning and spending find nothing here and start from later events.
        return toDo switch
        {
            ToDo.Levelup => robots.Any(card => Validate(eProductCategory.ROBOT_CARD, card.m_strRobotName, card.m_iCurrentLevel, bForced)),
            ToDo.Rankup => robots.Any(card => Validate(eProductCategory.ROBOT_CARD, card.m_strRobotName, (int)card.m_eRobotRank, bForced)),
            ToDo.Buy when productCategory == eProductCategory.ROBOT_CARD =>
                robots.Any(card => Validate(productCategory, card.m_strRobotName, (int)card.m_eRobotRank + Saved.GetRobotCardQuantity(card.m_eRobotName), bForced)),
            ToDo.Buy when productCategory == eProductCategory.SUPPORT_CARD =>
                Saved.OwnSupportCardNameList.ToArray().Any(card => Validate(productCategory, $"{card}", Saved.GetSupportCardQuantity(card), bForced)),
            ToDo.Buy when productCategory == eProductCategory.SYNERGY_PACK => Saved.OwnedSynergyList.ToArray().Any(synergy => Validate(productCategory, $"{synergy}", 1, bForced)),
            ToDo.Unlock_SP or ToDo.Unlock_SP_All =>
                robots.Any(card => Validate(eProductCategory.SP_UNLOCK, card.m_strRobotName, (int)card.m_objSpecialPower.MaxSPUnlockLevel, bForced)),
            ToDo.Upgrade_SP or ToDo.Upgrade_SP_All =>
                robots.Any(card => Validate(eProductCategory.SP_UPGRADE, card.m_strRobotName, (int)card.m_objSpecialPower.MaxSPUnlockLevel, bForced)),
            _ => false,
        };
    }

    /// <summary>Something has been bought, equipped, raised, earned or spent; true when it was enough.</summary>
    public bool Validate(eProductCategory pCategory, string itemId, int count, bool bForced)
    {
        if (type != QuestType.Menu || bCompleted || !(bIsValid || bForced))
            return false;
        // Finds the robot the item belongs to; a support card leads to its owner, and an
        // unreadable robot name becomes none, which the checks for robots reject.
        eRobotCardName robot = pCategory switch
        {
            eProductCategory.ROBOT_CARD or eProductCategory.SP_UPGRADE or eProductCategory.SP_UNLOCK => Utility.ParseEnum<eRobotCardName>(itemId) ?? eRobotCardName.none,
            eProductCategory.SUPPORT_CARD when Utility.ParseEnum<eSupportCardID>(itemId) is { } card => OwnerOf(card),
            _ => eRobotCardName.none,
        };
        // In each arm the counting comes last, so an event that fails an earlier condition leaves
        // the count as it was.
        bool isMet = toDo switch
        {
            ToDo.Equip => pCategory == eProductCategory.ROBOT_CARD && robot != eRobotCardName.none && ValidateRobot(Named(robot)) && CountOne(),
            ToDo.Levelup => pCategory == eProductCategory.ROBOT_CARD && Reach(robot, card => card.m_iCurrentLevel),
            ToDo.Rankup => pCategory == eProductCategory.ROBOT_CARD && Reach(robot, card => (int)card.m_eRobotRank),
            ToDo.Buy => Buy(pCategory, itemId, robot, count),
            ToDo.Unlock_SP => pCategory == eProductCategory.SP_UNLOCK && HasUnlocked(robot, sp == eSpecialPowerType.none ? eSpecialPowerType.SP_2 : sp) && CountOne(),
            ToDo.Unlock_SP_All => pCategory == eProductCategory.SP_UNLOCK && HasUnlocked(robot, eSpecialPowerType.SP_3) && CountOne(),
            ToDo.Upgrade_SP => pCategory == eProductCategory.SP_UPGRADE && HasUpgraded(robot),
            ToDo.Upgrade_SP_All => pCategory == eProductCategory.SP_UPGRADE && HasUpgradedAll(robot),
            ToDo.Earn or ToDo.Spend => pCategory == productCategory && pCategory is eProductCategory.GOLD_POINTS or eProductCategory.DIGI_POINTS && CountAmount(count),
            _ => false,
        };
        // Runs after a failed check as well, since the count may have risen without reaching the
        // limit.
        CheckProgress();
        return isMet;
    }

    /// <summary>
    /// A robot named by the objective takes the place of the reported one: if it names A and B was
    /// raised, A is judged.
    /// </summary>
    eRobotCardName Named(eRobotCardName robot) => robotCard != eRobotCardName.none ? robotCard : robot;

    /// <summary>
    /// Counts first and compares then: with limit 2 the first call gives false, the second true.
    /// </summary>
    bool CountOne() => ++actionCount >= acLimit;

    bool CountAmount(int amount)
    {
        if (amount < 1)
            return false;
        // Adding as long avoids overflow: 2,147,483,600 plus 100 is held at 2,147,483,647 and does
        // not turn negative.
        actionCount = (int)Math.Min(int.MaxValue, (long)actionCount + amount);
        return actionCount >= acLimit;
    }

    /// <summary>
    /// Success sets the count to exactly the limit; failure leaves it untouched.
    /// </summary>
    bool SetMet(bool isMet)
    {
        if (isMet)
            actionCount = acLimit;
        return isMet;
    }

    /// <summary>A value of a robot's card that has to be high enough; that of a named robot is shown.</summary>
    bool Reach(eRobotCardName robot, Func<RobotCardInfo, int> value)
    {
        if (robot == eRobotCardName.none || Career.GetOwnedRobotCardInfo(Named(robot)) is not { } card)
            return false;
        // With limit 5, a named robot at level 3 shows 3 and fails; at level 7 the count is first
        // 7, then cut to 5 by SetMet if the other conditions hold.
        if (robotCard != eRobotCardName.none)
            actionCount = value(card);
        return SetMet(value(card) >= acLimit && ValidateRobot(card.m_eRobotName));
    }

    /// <summary>
    /// Ownership is checked in the saved game, so the purchase must be stored before it is
    /// reported.
    /// </summary>
    bool Buy(eProductCategory category, string item, eRobotCardName robot, int amount)
    {
        switch (category)
        {
            case eProductCategory.GOLD_POINTS or eProductCategory.DIGI_POINTS or eProductCategory.ENERGY:
                return category == productCategory && CountAmount(amount);
            case eProductCategory.ROBOT_CARD:
                return robot != eRobotCardName.none && Saved.IsCardOwned(category, $"{Named(robot)}") && ValidateRobot(Named(robot)) && CountOne();
            case eProductCategory.SUPPORT_CARD:
                // A supportCard of 0 or more names one card, whose ownership then counts,
                // whichever card was bought. A negative one accepts the bought card.
                string card = supportCard >= 0 ? $"{supportCard}" : item;
                return Utility.CanParseEnum<eSupportCardID>(item) && Saved.IsCardOwned(category, card) && ValidateRobot(supportCard >= 0 ? robotCard : robot) && CountOne();
            case eProductCategory.PACK_DATA:
                return Utility.ParseEnum<ePackCardID>(item) is { } bought && (pack == ePackCardID.None || pack == bought) && CountOne();
            case eProductCategory.SYNERGY_PACK:
                // Only a skill that applies to the player's team counts, and only once the player
                // owns all its robots.
                return Utility.ParseEnum<ePassiveSkills>(item) is { } synergy
                    && PassiveSkills.Instance.GetSkillInfo(synergyPack != ePassiveSkills.None ? synergyPack : synergy) is { appliedOn: PassiveSkills.AppliedOn.Player_Team } skill
                    && Saved.OwnsAllRobotsOf(skill) && CountOne();
            default:
                return false;
        }
    }

    /// <summary>The card that counts: of the named robot if the player has it, else of the one that this is about.</summary>
    PlayerRobotCardInfo? CardOf(eRobotCardName robot) => Career.GetOwnedRobotCardInfo(robotCard) ?? Career.GetOwnedRobotCardInfo(robot);

    /// <summary>
    /// Compares the specials by their enum numbers, so a higher unlocked special also satisfies a
    /// lower demand.
    /// </summary>
    bool HasUnlocked(eRobotCardName robot, eSpecialPowerType special) =>
        CardOf(robot) is { } card && card.m_objSpecialPower.MaxSPUnlockLevel >= special && ValidateRobot(card.m_eRobotName);

    bool HasUpgraded(eRobotCardName robot)
    {
        if (CardOf(robot) is not { } card)
            return false;
        bool isNamed = card.m_eRobotName == robotCard;
        if (isNamed && sp != eSpecialPowerType.none)
            actionCount = card.m_objSpecialPower.GetDamageLevel((int)sp);
        // With a special named, its level alone decides; without one, any special at the limit is
        // enough.
        bool isHigh = sp != eSpecialPowerType.none ? card.m_objSpecialPower.GetDamageLevel((int)sp) >= acLimit : Specials(card).Any(level => level >= acLimit);
        return SetMet(isHigh && ValidateRobot(card.m_eRobotName));
    }

    /// <summary>All three of a named robot; of any other one is enough.</summary>
    bool HasUpgradedAll(eRobotCardName robot) => CardOf(robot) is { } card
        && SetMet((card.m_eRobotName == robotCard ? Specials(card).All(level => level >= acLimit) : Specials(card).Any(level => level >= acLimit)) && ValidateRobot(card.m_eRobotName));

    /// <summary>
    /// The numbers run from 0 to one below Max_COUNT and serve as indexes for the damage level.
    /// </summary>
    static IEnumerable<int> Specials(RobotCardInfo card) => Enumerable.Range(0, (int)eSpecialPowerType.Max_COUNT).Select(card.m_objSpecialPower.GetDamageLevel);

    /// <summary>Whether a robot of the player is as the objective asks.</summary>
    public bool ValidateRobot(eRobotCardName robot)
    {
        if (type != QuestType.Menu || Career.GetOwnedRobotCardInfo(robot) is not { } card)
            return false;
        // An equip objective looks at the current team, all others at every owned robot. This list
        // is also what "all" refers to below.
        List<eRobotCardName> robots = toDo == ToDo.Equip ? [.. Career.m_objCurrentPlayerRobotCardInfoList.Select(member => member.m_eRobotName)] : Saved.OwnedRobotCardNameList;
        if (robots.Count == 0 || robotCard != eRobotCardName.none && !robots.Contains(robotCard) || cardType != eRobotCardTypes.none && card.m_eRobotCardType != cardType)
            return false;

        // A property that is not asked for passes at once, so an objective without properties
        // holds here. With "all", synergy needs one matching team skill; without it, this robot
        // must be part of a match.
        return (!Asks(rank_up) || Have(robots, card, one => one.m_eRobotRank > eRobotRanks.Normal))
            && (!Asks(level_up) || Have(robots, card, one => one.m_iCurrentLevel > 1))
            && (!Asks(synergy) || (Asks(all) ? PassiveSkills.Instance.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, robots).Count > 0
                : PassiveSkills.Instance.GetMatchingSynergyRobots(robots).Contains(robot)))
            && (!Asks(upgrade) || IsUpgraded(card.m_objSpecialPower))
            && (!Asks(support_card) || HasSupport(robot));
    }

    bool Asks(Properties what) => IsBitOn(itemProps, what);

    /// <summary>
    /// The judged card must fit in either case; with "all", a robot without an owned card makes it
    /// fail.
    /// </summary>
    bool Have(List<eRobotCardName> robots, RobotCardInfo card, Predicate<RobotCardInfo> what) =>
        what(card) && (!Asks(all) || robots.TrueForAll(robot => Career.GetOwnedRobotCardInfo(robot) is { } other && what(other)));

    bool IsUpgraded(SpecialPower power)
    {
        // A special counts as upgraded above level 1. The switch looks at the first two at most,
        // and its result is joined with the demands for single specials. With SP_2 as the highest
        // and levels 2, 1, 1 the switch passes, but a demand for sp_2 fails.
        bool first = power.GetDamageLevel(0) > 1, second = power.GetDamageLevel(1) > 1, third = power.GetDamageLevel(2) > 1;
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
        const int FullSet = 3;
        if (Career.GetPlayerSupportCardList(robot) is not { Count: > 0 } cards)
            return false;
        // "All" needs at least three cards, and together with boost each of them must be boosted;
        // boost alone is content with one.
        return (!Asks(boost) || cards.Exists(IsBoosted))
            && (!Asks(all) || cards.Count >= FullSet && (!Asks(boost) || cards.TrueForAll(IsBoosted)))
            && (!Asks(damage) || HasKind(eSupportCardType.Damage))
            && (!Asks(health) || HasKind(eSupportCardType.Health));

        // With boost asked, the card found must itself be boosted; a boosted card of another kind
        // does not help.
        bool HasKind(eSupportCardType kind) => cards.Find(card => card.m_eSupportCardType == kind) is { } found && (!Asks(boost) || IsBoosted(found));
        static bool IsBoosted(StructSupportCard card) => Career.IsThisCardBoosted(card.m_eSupportCardId);
    }
}
