namespace Clankdown.Rules;

/// <summary>A task of the menu. Its text has three fields: what to do; with what; how often. "Buy;silver;1" is one silver robot.</summary>
public sealed class MenuTask : QuestTarget
{
    readonly QuestThing _thing;

    internal MenuTask(Quest quest, ObjectiveText text) : base(quest)
    {
        string[] what = text.Parts(0);
        toDo = text.Deed;
        _thing = new(toDo);
        if (toDo is ToDo.Unlock_SP or ToDo.Upgrade_SP && what.Length > 1)
            _thing.sp = text.Member<eSpecialPowerType>($"SP_{what[1].Trim()}");
        if (text[1].Length > 0)
        {
            _thing.Read(text.Parts(1));
            bIsFormatValid = toDo switch
            {
                ToDo.Levelup or ToDo.Rankup => _thing.robotCard != eRobotCardName.none,
                ToDo.Upgrade_SP => _thing.robotCard != eRobotCardName.none && _thing.sp != eSpecialPowerType.none,
                _ => true,
            };
        }
        ActionCountLimit = text.Whole(2);
        acLimit = Math.Max(0, ActionCountLimit);
    }

    static PlayerGameData Saved => PlayerGameData.Instance;

    private protected override void Watch()
    {
        AddCallBacks();
        if (_quest.CountsWhatIsThere)
            PreCheck();
    }

    void AddCallBacks()
    {
        switch (toDo)
        {
            case ToDo.Equip:
                _hearing.Add(() => ref OnRobotsEquippedEvent, OnRobotsEquipped);
                break;
            case ToDo.Levelup:
                _hearing.Add(() => ref OnRobotLevelUpEvent, OnRobotLevelUp);
                break;
            case ToDo.Rankup:
                _hearing.Add(() => ref Workbench.Promoted, OnRobotRankUp);
                break;
            case ToDo.Buy:
                _hearing.Add(() => ref Checkout.Bought, OnItemPurchased);
                break;
            case ToDo.Unlock_SP or ToDo.Unlock_SP_All:
                _hearing.Add(() => ref Workbench.Opened, OnSPUnlock);
                break;
            case ToDo.Upgrade_SP or ToDo.Upgrade_SP_All:
                _hearing.Add(() => ref Workbench.Strengthened, OnUpgradeSP);
                break;
            case ToDo.Earn:
                _hearing.Add(() => ref Wallet.Earned, OnMoney);
                break;
            case ToDo.Spend:
                _hearing.Add(() => ref Wallet.Spent, OnMoney);
                break;
        }
    }

    void OnRobotsEquipped(eRobotCardName first, eRobotCardName second, eRobotCardName third)
    {
        foreach (eRobotCardName robot in (ReadOnlySpan<eRobotCardName>)[first, second, third])
            if (Validate(eProductCategory.ROBOT_CARD, $"{robot}", 1))
                return;
    }

    void OnRobotLevelUp(eRobotCardName robot, int level) => Validate(eProductCategory.ROBOT_CARD, $"{robot}", level);
    void OnRobotRankUp(eRobotCardName robot, eRobotRanks rank) => Validate(eProductCategory.ROBOT_CARD, $"{robot}", (int)rank);
    void OnItemPurchased(ShopData.ShopItemData item, ePurchaseType way) => Validate(item.m_ProductCategory, item.m_ItemName, item.m_iQuantity);
    void OnSPUnlock(eRobotCardName robot, eSpecialPowerType special) => Validate(eProductCategory.SP_UNLOCK, $"{robot}", (int)special);
    void OnUpgradeSP(eRobotCardName robot, eSpecialPowerType special, int level) => Validate(eProductCategory.SP_UPGRADE, $"{robot}", (int)special);

    void OnMoney(ePurchaseType currency, eProcessType process, int quantity)
    {
        if (currency is ePurchaseType.GOLD_POINTS or ePurchaseType.DIGI_POINTS)
            Validate((eProductCategory)currency, $"{process}", quantity);
    }

    /// <summary>Counts what the player has already; true if that is enough.</summary>
    bool PreCheck()
    {
        IEnumerable<PlayerRobotCardInfo> robots = Saved.OwnedRobotCardNameList.ToArray().Select(Garage.Instance.Find).OfType<PlayerRobotCardInfo>();
        return toDo switch
        {
            ToDo.Levelup => Has(eProductCategory.ROBOT_CARD, card => card.CurrentLevel),
            ToDo.Rankup => Has(eProductCategory.ROBOT_CARD, card => (int)card.m_eRobotRank),
            ToDo.Buy when _thing.productCategory == eProductCategory.ROBOT_CARD =>
                Has(eProductCategory.ROBOT_CARD, card => (int)card.m_eRobotRank + Saved.GetRobotCardQuantity(card.m_eRobotName)),
            ToDo.Buy when _thing.productCategory == eProductCategory.SUPPORT_CARD =>
                Saved.OwnSupportCardNameList.ToArray()
                    .Any(card => Validate(eProductCategory.SUPPORT_CARD, $"{card}", Saved.GetSupportCardQuantity(card))),
            ToDo.Buy when _thing.productCategory == eProductCategory.SYNERGY_PACK =>
                Saved.OwnedSynergyList.ToArray().Any(synergy => Validate(eProductCategory.SYNERGY_PACK, $"{synergy}", 1)),
            ToDo.Unlock_SP or ToDo.Unlock_SP_All => Has(eProductCategory.SP_UNLOCK, card => (int)card.m_objSpecialPower.MaxSPUnlockLevel),
            ToDo.Upgrade_SP or ToDo.Upgrade_SP_All => Has(eProductCategory.SP_UPGRADE, card => (int)card.m_objSpecialPower.MaxSPUnlockLevel),
            _ => false,
        };

        bool Has(eProductCategory category, Func<PlayerRobotCardInfo, int> value) =>
            robots.Any(card => Validate(category, card.m_strRobotName, value(card)));
    }

    /// <summary>Something has been bought, equipped, raised, earned or spent; true when it was enough.</summary>
    bool Validate(eProductCategory pCategory, string itemId, int count)
    {
        eRobotCardName robot = pCategory switch
        {
            eProductCategory.ROBOT_CARD or eProductCategory.SP_UPGRADE or eProductCategory.SP_UNLOCK =>
                Utility.ParseEnum<eRobotCardName>(itemId) ?? eRobotCardName.none,
            eProductCategory.SUPPORT_CARD when Utility.ParseEnum<eSupportCardID>(itemId) is { } card => QuestThing.OwnerOf(card),
            _ => eRobotCardName.none,
        };
        bool isMet = toDo switch
        {
            ToDo.Equip => CountOneIf(pCategory == eProductCategory.ROBOT_CARD && robot != eRobotCardName.none && ValidateRobot(_thing.Named(robot))),
            ToDo.Levelup => pCategory == eProductCategory.ROBOT_CARD && Reach(robot, card => card.CurrentLevel),
            ToDo.Rankup => pCategory == eProductCategory.ROBOT_CARD && Reach(robot, card => (int)card.m_eRobotRank),
            ToDo.Buy => Buy(pCategory, itemId, robot, count),
            ToDo.Unlock_SP => CountOneIf(pCategory == eProductCategory.SP_UNLOCK
                && HasUnlocked(robot, _thing.sp == eSpecialPowerType.none ? eSpecialPowerType.SP_2 : _thing.sp)),
            ToDo.Unlock_SP_All => CountOneIf(pCategory == eProductCategory.SP_UNLOCK && HasUnlocked(robot, eSpecialPowerType.SP_3)),
            ToDo.Upgrade_SP => pCategory == eProductCategory.SP_UPGRADE && HasUpgraded(robot),
            ToDo.Upgrade_SP_All => pCategory == eProductCategory.SP_UPGRADE && HasUpgradedAll(robot),
            ToDo.Earn or ToDo.Spend =>
                pCategory == _thing.productCategory && pCategory is eProductCategory.GOLD_POINTS or eProductCategory.DIGI_POINTS && CountAmount(count),
            _ => false,
        };
        CheckProgress();
        return isMet;
    }

    /// <summary>Counts one more if the condition is met. True once that is enough.</summary>
    bool CountOneIf(bool isMet)
    {
        if (!isMet)
            return false;

        ActionCount++;
        return ActionCount >= acLimit;
    }

    bool CountAmount(int amount)
    {
        if (amount < 1)
            return false;

        ActionCount = (int)Math.Min(int.MaxValue, (long)ActionCount + amount);
        return ActionCount >= acLimit;
    }

    bool SetMet(bool isMet)
    {
        if (isMet)
            ActionCount = acLimit;
        return isMet;
    }

    /// <summary>Checks a value of a robot's card against the limit; that of a named robot is shown as progress.</summary>
    bool Reach(eRobotCardName robot, Func<RobotCardInfo, int> value)
    {
        if (robot == eRobotCardName.none || Garage.Instance.Find(_thing.Named(robot)) is not { } card)
            return false;

        if (_thing.robotCard != eRobotCardName.none)
            ActionCount = value(card);
        return SetMet(IsHigh(value(card)) && ValidateRobot(card.m_eRobotName));
    }

    bool Buy(eProductCategory category, string item, eRobotCardName robot, int amount)
    {
        if (category is eProductCategory.GOLD_POINTS or eProductCategory.DIGI_POINTS or eProductCategory.ENERGY)
            return category == _thing.productCategory && CountAmount(amount);

        return CountOneIf(_thing.IsBought(category, item, robot));
    }

    bool HasUnlocked(eRobotCardName robot, eSpecialPowerType special) =>
        _thing.CardOf(robot) is { } card && card.m_objSpecialPower.MaxSPUnlockLevel >= special && ValidateRobot(card.m_eRobotName);

    bool HasUpgraded(eRobotCardName robot)
    {
        if (_thing.CardOf(robot) is not { } card)
            return false;
        if (_thing.sp == eSpecialPowerType.none)
            return SetMet(Specials(card).Any(IsHigh) && ValidateRobot(card.m_eRobotName));

        int reached = card.m_objSpecialPower.GetDamageLevel((int)_thing.sp);
        if (card.m_eRobotName == _thing.robotCard)
            ActionCount = reached;
        return SetMet(IsHigh(reached) && ValidateRobot(card.m_eRobotName));
    }

    /// <summary>Whether all three specials of a named robot are upgraded; of any other robot one is enough.</summary>
    bool HasUpgradedAll(eRobotCardName robot)
    {
        if (_thing.CardOf(robot) is not { } card)
            return false;

        bool areHigh = card.m_eRobotName == _thing.robotCard ? Specials(card).All(IsHigh) : Specials(card).Any(IsHigh);
        return SetMet(areHigh && ValidateRobot(card.m_eRobotName));
    }

    /// <summary>Whether a robot of the player meets the task's conditions.</summary>
    bool ValidateRobot(eRobotCardName robot) => _thing.Fits(robot);

    bool IsHigh(int level) => level >= acLimit;

    static IEnumerable<int> Specials(RobotCardInfo card) => Enumerable.Range(0, (int)eSpecialPowerType.Max_COUNT).Select(card.m_objSpecialPower.GetDamageLevel);
}
