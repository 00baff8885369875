/*
 * Turns the words of a menu task into a category, names and condition flags, then judges purchases
 * and robots by them. Read has to run first, because it sorts the words into the fields and
 * afterwards settles the category from the deed. IsBought picks its test by the category of the
 * purchase and passes robots and support cards on to Fits. Fits checks grade and flags against the
 * garage and the saved game, which are looked up at each call, so the answer follows the player's
 * present state.
 */
using static Clankdown.Rules.QuestTarget.Properties;

namespace Clankdown.Rules;

/// <summary>What a task of the menu is about: a thing to get, or a robot to improve.</summary>
sealed class QuestThing(QuestTarget.ToDo toDo)
{
    /// <summary>
    /// -1 means that no word has set a category yet; Read tests for it with &lt; 0.
    /// </summary>
    public eProductCategory productCategory = (eProductCategory)(-1);
    public eRobotCardName robotCard = eRobotCardName.none;

    /// <summary>One special of the robot; "all" is given by its number.</summary>
    public eSpecialPowerType sp = toDo is QuestTarget.ToDo.Unlock_SP_All or QuestTarget.ToDo.Upgrade_SP_All
        ? eSpecialPowerType.Max_COUNT : eSpecialPowerType.none;

    eRobotCardTypes cardType = eRobotCardTypes.none;
    /// <summary>
    /// -1 means that no support card is named, since 0 and above count as a card.
    /// </summary>
    eSupportCardID supportCard = (eSupportCardID)(-1);
    ePassiveSkills synergyPack = ePassiveSkills.None;
    ePackCardID pack = ePackCardID.None;
    QuestTarget.Properties itemProps;

    static PlayerGameData Saved => PlayerGameData.Instance;

    /// <summary>The robot for which a support card is made; common ones have none.</summary>
    public static eRobotCardName OwnerOf(eSupportCardID card) => Utility.ParseEnum<eRobotCardName>($"{card}".Split('_')[0]) ?? eRobotCardName.none;

    /// <summary>
    /// A later word replaces an earlier one of the same kind, but conditions add up.
    /// </summary>
    public void Read(string[] words)
    {
        foreach (string word in words)
            Read(word);
        // Taken before the switch below, which overwrites productCategory. A named robot, support
        // card, pack or synergy makes it false.
        bool isAnyCard = robotCard == eRobotCardName.none && supportCard < 0
            && productCategory is (eProductCategory)(-1) or eProductCategory.ROBOT_CARD or eProductCategory.SUPPORT_CARD;
        // The deed outranks the words, except for Buy, where only an open card request is
        // narrowed. Support conditions are tried before the grade: Buy with a grade and "boost"
        // first gets ROBOT_CARD from the grade, then SUPPORT_CARD here.
        productCategory = toDo switch
        {
            QuestTarget.ToDo.Equip or QuestTarget.ToDo.Levelup or QuestTarget.ToDo.Rankup => eProductCategory.ROBOT_CARD,
            QuestTarget.ToDo.Unlock_SP or QuestTarget.ToDo.Unlock_SP_All => eProductCategory.SP_UNLOCK,
            QuestTarget.ToDo.Upgrade_SP or QuestTarget.ToDo.Upgrade_SP_All => eProductCategory.SP_UPGRADE,
            QuestTarget.ToDo.Buy when isAnyCard && Asks(support_card | boost) => eProductCategory.SUPPORT_CARD,
            QuestTarget.ToDo.Buy when isAnyCard && cardType != eRobotCardTypes.none => eProductCategory.ROBOT_CARD,
            _ => productCategory,
        };
        // IsBought hands robotCard to Fits when a support card is named, so the card's owner is
        // filled in here.
        if (productCategory == eProductCategory.SUPPORT_CARD && robotCard == eRobotCardName.none && supportCard >= 0)
            robotCard = OwnerOf(supportCard);
    }

    /// <summary>The named robot if there is one, else the one in question.</summary>
    public eRobotCardName Named(eRobotCardName robot) => robotCard != eRobotCardName.none ? robotCard : robot;

    /// <summary>The card that counts: that of the named robot if the player has it, else of the one in question.</summary>
    public PlayerRobotCardInfo? CardOf(eRobotCardName robot) => Garage.Instance.Find(robotCard) ?? Garage.Instance.Find(robot);

    /// <summary>Whether this purchase was such a thing. Money and energy are counted by their amount.</summary>
    public bool IsBought(eProductCategory category, string item, eRobotCardName robot)
    {
        switch (category)
        {
            case eProductCategory.ROBOT_CARD:
                // A named robot takes the place of the bought one in both tests.
                return robot != eRobotCardName.none && Saved.IsCardOwned(category, $"{Named(robot)}") && Fits(Named(robot));
            case eProductCategory.SUPPORT_CARD:
                string card = supportCard >= 0 ? $"{supportCard}" : item;
                return Utility.CanParseEnum<eSupportCardID>(item) && Saved.IsCardOwned(category, card) && Fits(supportCard >= 0 ? robotCard : robot);
            case eProductCategory.PACK_DATA:
                return Utility.ParseEnum<ePackCardID>(item) is { } bought && (pack == ePackCardID.None || pack == bought);
            case eProductCategory.SYNERGY_PACK:
                // Counts only for a skill that applies to the player's team, and once all its
                // robots are owned.
                return Utility.ParseEnum<ePassiveSkills>(item) is { } synergy
                    && PassiveSkills.Instance.GetSkillInfo(synergyPack != ePassiveSkills.None ? synergyPack : synergy)
                        is { appliedOn: PassiveSkills.AppliedOn.Player_Team } skill
                    && Saved.OwnsAllRobotsOf(skill);
            default:
                return false;
        }
    }

    /// <summary>Whether a robot of the player meets the task's conditions.</summary>
    public bool Fits(eRobotCardName robot)
    {
        if (Garage.Instance.Find(robot) is not { } card)
            return false;

        // The robots that "all" ranges over: the current team for Equip, otherwise every owned
        // robot.
        List<eRobotCardName> robots = toDo == QuestTarget.ToDo.Equip
            ? [.. Garage.Instance.Team.Select(member => member.m_eRobotName)] : Saved.OwnedRobotCardNameList;
        // A named robot must be in that list, while the grade is checked on the robot passed in.
        if (robots.Count == 0 || robotCard != eRobotCardName.none && !robots.Contains(robotCard)
            || cardType != eRobotCardTypes.none && card.RobotCardType != cardType)
            return false;

        // A condition that is not asked for passes. For synergy, "all" needs a matching team skill
        // among the robots; otherwise this robot must be one of the matching ones.
        return (!Asks(rank_up) || Have(robots, card, one => one.m_eRobotRank > eRobotRanks.Normal))
            && (!Asks(level_up) || Have(robots, card, one => one.CurrentLevel > 1))
            && (!Asks(synergy) || (Asks(all) ? PassiveSkills.Instance.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, robots).Count > 0
                : PassiveSkills.Instance.GetMatchingSynergyRobots(robots).Contains(robot)))
            && (!Asks(upgrade) || IsUpgraded(card.m_objSpecialPower))
            && (!Asks(support_card) || HasSupport(robot));
    }

    void Read(string word)
    {
        // Skipped first, because the enums tried below have such a member themselves and "none"
        // could set a category.
        if (word.Trim().Equals("none", StringComparison.OrdinalIgnoreCase))
            return;

        if (Utility.ParseEnum<eRobotCardName>(word) is { } robot)
        {
            robotCard = robot;
            productCategory = eProductCategory.ROBOT_CARD;
        }
        else if (Utility.ParseEnum<eRobotCardTypes>(word) is { } grade)
        {
            cardType = grade;
            // A grade only fills an empty category, so a pack read before it stays PACK_DATA.
            if (productCategory < 0)
                productCategory = eProductCategory.ROBOT_CARD;
        }
        else if (Utility.ParseEnum<eSupportCardID>(word) is { } card)
        {
            supportCard = card;
            productCategory = eProductCategory.SUPPORT_CARD;
        }
        else if (Utility.ParseEnum<ePassiveSkills>(word) is { } synergy)
        {
            synergyPack = synergy;
            productCategory = eProductCategory.SYNERGY_PACK;
        }
        else if (Utility.ParseEnum<ePackCardID>(word) is { } packed)
        {
            pack = packed;
            productCategory = eProductCategory.PACK_DATA;
        }
        else if (Utility.ParseEnum<QuestTarget.Properties>(word) is { } property)
        {
            itemProps |= property;
        }
        else if (toDo is QuestTarget.ToDo.Earn or QuestTarget.ToDo.Spend && Utility.ParseEnum<eProductCategory>(word) is { } category)
        {
            productCategory = category;
        }
    }

    /// <summary>
    /// Given several flags, it is true as soon as one of them is set.
    /// </summary>
    bool Asks(QuestTarget.Properties what) => QuestTarget.IsBitOn(itemProps, what);

    /// <summary>
    /// The card in question must pass even with "all"; a listed robot without a card then fails the
    /// whole test.
    /// </summary>
    bool Have(List<eRobotCardName> robots, RobotCardInfo card, Predicate<RobotCardInfo> what) =>
        what(card) && (!Asks(all) || robots.TrueForAll(robot => Garage.Instance.Find(robot) is { } other && what(other)));

    bool IsUpgraded(SpecialPower power)
    {
        bool first = power.GetDamageLevel(0) > 1, second = power.GetDamageLevel(1) > 1, third = power.GetDamageLevel(2) > 1;
        // How much is needed depends on the highest unlocked special. Levels 1, 2, 1 with SP_3
        // pass, but fail with "all" or sp_1, as the first is still at 1. Below SP_2 this part
        // passes without any upgrade.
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

    /// <summary>
    /// Fits calls this only if support_card is asked for, so boost, damage and health merely narrow
    /// that condition.
    /// </summary>
    bool HasSupport(eRobotCardName robot)
    {
        if (SupportCardInfo.Instance.GetOwnedSupportCardListForRobot(robot) is not { Count: > 0 } cards)
            return false;

        // One boosted card is enough, unless "all" is asked: then the number of cards must reach
        // CaregoryCards and each must be boosted.
        return (!Asks(boost) || cards.Exists(IsBoosted))
            && (!Asks(all) || cards.Count >= SupportCardInfo.CaregoryCards && (!Asks(boost) || cards.TrueForAll(IsBoosted)))
            && (!Asks(damage) || HasKind(eSupportCardType.Damage))
            && (!Asks(health) || HasKind(eSupportCardType.Health));

        // Judges the first card found of that kind; having none fails.
        bool HasKind(eSupportCardType kind) => cards.Find(card => card.m_eSupportCardType == kind) is { } found && (!Asks(boost) || IsBoosted(found));
        static bool IsBoosted(StructSupportCard card) => Preparation.Instance.Boosts.Contains(card.m_eSupportCardId);
    }
}
