/*
 * Turns the words of a quest task into conditions, and tells whether a purchase or a robot of the
 * player meets them. Read has to run first: it sorts each word into a robot, grade, support card,
 * synergy, pack or property, then settles Category by what the task wants done. IsBought judges a
 * purchase by its category and hands robots and support cards on to Fits, which checks them
 * against the player's robots or the current team. A condition that no word has set restricts
 * nothing.
 */
using static Clankdown.Game.QuestTarget.Properties;

namespace Clankdown.Game;

/// <summary>What a task of the menu is about: something to be had, or a robot that is to become something.</summary>
sealed class QuestThing(QuestTarget.ToDo toDo)
{
    /// <summary>
    /// -1 means no category yet. A grade sets the category only while this is still negative.
    /// </summary>
    public eProductCategory Category = (eProductCategory)(-1);
    public eRobotCardName Robot = eRobotCardName.none;

    /// <summary>One of the robot's; all of them by their number.</summary>
    public eSpecialPowerType Special = toDo is QuestTarget.ToDo.Unlock_SP_All or QuestTarget.ToDo.Upgrade_SP_All ? eSpecialPowerType.Max_COUNT : eSpecialPowerType.none;

    eRobotCardTypes _grade = eRobotCardTypes.none;
    /// <summary>
    /// -1 means that no card is named; the tests use &gt;= 0, so 0 counts as a card.
    /// </summary>
    eSupportCardID _supportCard = (eSupportCardID)(-1);
    ePassiveSkills _synergy = ePassiveSkills.None;
    ePackCardID _pack = ePackCardID.None;
    QuestTarget.Properties _asked;

    static PlayerGameData Saved => PlayerGameData.Instance;
    static GameProgressionController Career => GameProgressionController.Instance;

    /// <summary>The robot for which a support card is made; common ones have none.</summary>
    public static eRobotCardName OwnerOf(eSupportCardID card) => Utility.ParseEnum<eRobotCardName>($"{card}".Split('_')[0]) ?? eRobotCardName.none;

    public void Read(string[] words)
    {
        // All words are read before the category is settled, because the rules below depend on
        // their combination.
        foreach (string word in words)
            Read(word);
        // Taken before Category is overwritten: no robot or support card is named, and no word
        // points to other goods, such as a pack.
        bool isAnyCard = Robot == eRobotCardName.none && _supportCard < 0
            && Category is (eProductCategory)(-1) or eProductCategory.ROBOT_CARD or eProductCategory.SUPPORT_CARD;
        // The action outranks the words: Equip, Levelup and Rankup end as ROBOT_CARD whatever was
        // read. For Buy, the support card case must stay above the grade case: a grade together
        // with support_card matches both, and has to end as SUPPORT_CARD.
        Category = toDo switch
        {
            QuestTarget.ToDo.Equip or QuestTarget.ToDo.Levelup or QuestTarget.ToDo.Rankup => eProductCategory.ROBOT_CARD,
            QuestTarget.ToDo.Unlock_SP or QuestTarget.ToDo.Unlock_SP_All => eProductCategory.SP_UNLOCK,
            QuestTarget.ToDo.Upgrade_SP or QuestTarget.ToDo.Upgrade_SP_All => eProductCategory.SP_UPGRADE,
            QuestTarget.ToDo.Buy when isAnyCard && Asks(support_card | boost) => eProductCategory.SUPPORT_CARD,
            QuestTarget.ToDo.Buy when isAnyCard && _grade != eRobotCardTypes.none => eProductCategory.ROBOT_CARD,
            _ => Category,
        };
        // A named support card brings its owner along, so that Fits can demand that robot. A robot
        // given in the words is kept.
        if (Category == eProductCategory.SUPPORT_CARD && Robot == eRobotCardName.none && _supportCard >= 0)
            Robot = OwnerOf(_supportCard);
    }

    /// <summary>The named robot if there is one, else the one that this is about.</summary>
    public eRobotCardName Named(eRobotCardName robot) => Robot != eRobotCardName.none ? Robot : robot;

    /// <summary>The card that counts: of the named robot if the player has it, else of the one that this is about.</summary>
    public PlayerRobotCardInfo? CardOf(eRobotCardName robot) => Career.GetOwnedRobotCardInfo(Robot) ?? Career.GetOwnedRobotCardInfo(robot);

    /// <summary>Whether this purchase was of such a thing. Money and energy are counted by their amount.</summary>
    public bool IsBought(eProductCategory category, string item, eRobotCardName robot)
    {
        switch (category)
        {
            case eProductCategory.ROBOT_CARD:
                // A robot named by the task replaces the bought one, both for ownership and in
                // Fits.
                return robot != eRobotCardName.none && Saved.IsCardOwned(category, $"{Named(robot)}") && Fits(Named(robot));
            case eProductCategory.SUPPORT_CARD:
                string card = _supportCard >= 0 ? $"{_supportCard}" : item;
                // The item must be a support card even if the task names one; ownership is then
                // checked for the named card.
                return Utility.CanParseEnum<eSupportCardID>(item) && Saved.IsCardOwned(category, card) && Fits(_supportCard >= 0 ? Robot : robot);
            case eProductCategory.PACK_DATA:
                return Utility.ParseEnum<ePackCardID>(item) is { } bought && (_pack == ePackCardID.None || _pack == bought);
            case eProductCategory.SYNERGY_PACK:
                // The task's synergy goes before the bought one. Only a skill for the player's
                // team counts, and only once all its robots are owned.
                return Utility.ParseEnum<ePassiveSkills>(item) is { } synergy
                    && PassiveSkills.Instance.GetSkillInfo(_synergy != ePassiveSkills.None ? _synergy : synergy) is { appliedOn: PassiveSkills.AppliedOn.Player_Team } skill
                    && Saved.OwnsAllRobotsOf(skill);
            default:
                return false;
        }
    }

    /// <summary>Whether a robot of the player is as the task asks.</summary>
    public bool Fits(eRobotCardName robot)
    {
        if (Career.GetOwnedRobotCardInfo(robot) is not { } card)
            return false;
        // Equip looks at the current team, other tasks at all owned robots. This list is also what
        // "all" refers to below.
        List<eRobotCardName> robots = toDo == QuestTarget.ToDo.Equip ? [.. Career.m_objCurrentPlayerRobotCardInfoList.Select(member => member.m_eRobotName)] : Saved.OwnedRobotCardNameList;
        // Three separate refusals, as && binds tighter than ||: an empty list, a named robot
        // missing from it, or a card of another grade.
        if (robots.Count == 0 || Robot != eRobotCardName.none && !robots.Contains(Robot) || _grade != eRobotCardTypes.none && card.m_eRobotCardType != _grade)
            return false;

        // A property that was not asked passes at once, so a task without properties succeeds
        // here.
        return (!Asks(rank_up) || Have(robots, card, one => one.m_eRobotRank > eRobotRanks.Normal))
            && (!Asks(level_up) || Have(robots, card, one => one.m_iCurrentLevel > 1))
            && (!Asks(synergy) || (Asks(all) ? PassiveSkills.Instance.GetMatchingSkills(PassiveSkills.AppliedOn.Player_Team, robots).Count > 0
                : PassiveSkills.Instance.GetMatchingSynergyRobots(robots).Contains(robot)))
            && (!Asks(upgrade) || IsUpgraded(card.m_objSpecialPower))
            && (!Asks(support_card) || HasSupport(robot));
    }

    void Read(string word)
    {
        // The first enum that knows the word takes it, so the order of the branches decides names
        // that occur in two of them. A robot, support card, synergy or pack replaces the category
        // set by an earlier word. Product categories are read only for Earn and Spend, and an
        // unknown word is skipped silently.
        if (Utility.ParseEnum<eRobotCardName>(word) is { } robot)
            (Robot, Category) = (robot, robot == eRobotCardName.none ? Category : eProductCategory.ROBOT_CARD);
        else if (Utility.ParseEnum<eRobotCardTypes>(word) is { } grade)
            (_grade, Category) = (grade, Category < 0 && grade != eRobotCardTypes.none ? eProductCategory.ROBOT_CARD : Category);
        else if (Utility.ParseEnum<eSupportCardID>(word) is { } card)
            (_supportCard, Category) = (card, card < 0 ? Category : eProductCategory.SUPPORT_CARD);
        else if (Utility.ParseEnum<ePassiveSkills>(word) is { } synergy)
            (_synergy, Category) = (synergy, synergy < 0 ? Category : eProductCategory.SYNERGY_PACK);
        else if (Utility.ParseEnum<ePackCardID>(word) is { } packed)
            (_pack, Category) = (packed, packed < 0 ? Category : eProductCategory.PACK_DATA);
        else if (Utility.ParseEnum<QuestTarget.Properties>(word) is { } property)
            _asked |= property;
        else if (toDo is QuestTarget.ToDo.Earn or QuestTarget.ToDo.Spend && Utility.ParseEnum<eProductCategory>(word) is { } category)
            Category = category;
    }

    bool Asks(QuestTarget.Properties what) => QuestTarget.IsBitOn(_asked, what);

    /// <summary>
    /// The robot itself must pass; with "all", so must each robot in the list. Levels 3, 2 and 1
    /// fail level_up with "all", as 1 &gt; 1 is false.
    /// </summary>
    bool Have(List<eRobotCardName> robots, RobotCardInfo card, Predicate<RobotCardInfo> what) =>
        what(card) && (!Asks(all) || robots.TrueForAll(robot => Career.GetOwnedRobotCardInfo(robot) is { } other && what(other)));

    bool IsUpgraded(SpecialPower power)
    {
        bool first = power.GetDamageLevel(0) > 1, second = power.GetDamageLevel(1) > 1, third = power.GetDamageLevel(2) > 1;
        // With SP_3 unlocked, damage levels 2, 1, 1 pass, but fail with "all", which needs the
        // first two raised. Naming sp_1, sp_2 or sp_3 adds a demand for that very special.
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
        if (Career.GetPlayerSupportCardList(robot) is not { Count: > 0 } cards)
            return false;
        // One boosted card is enough for boost; together with "all", each card must be boosted and
        // there must be at least CaregoryCards of them.
        return (!Asks(boost) || cards.Exists(IsBoosted))
            && (!Asks(all) || cards.Count >= SupportCardInfo.CaregoryCards && (!Asks(boost) || cards.TrueForAll(IsBoosted)))
            && (!Asks(damage) || HasKind(eSupportCardType.Damage))
            && (!Asks(health) || HasKind(eSupportCardType.Health));

        bool HasKind(eSupportCardType kind) => cards.Find(card => card.m_eSupportCardType == kind) is { } found && (!Asks(boost) || IsBoosted(found));
        static bool IsBoosted(StructSupportCard card) => Career.IsThisCardBoosted(card.m_eSupportCardId);
    }
}
