namespace Clankdown.Rules;

/// <summary>Counts what is done in the menu: buying a silver robot, for example.</summary>
public sealed class MenuObjective : QuestTarget
{
    readonly MenuSubject _thing;

    internal MenuObjective(Quest quest) : base(quest) => _thing = new(toDo, Terms.Subject);

    private protected override bool IsCountShown => toDo switch
    {
        ToDo.Levelup or ToDo.Rankup => _thing.IsNamed,
        ToDo.Upgrade_SP => _thing.IsNamed && Terms.Special != null,
        _ => true,
    };

    private protected override void Watch()
    {
        switch (toDo)
        {
            case ToDo.Equip:
                _hearing.Add(() => ref OnRobotsEquippedEvent, (first, second, third) => Add(new[] { first, second, third }.Count(_thing.Fits)));
                break;
            case ToDo.Levelup:
                _hearing.Add(() => ref OnRobotLevelUpEvent, (_, _) => CountOwned());
                break;
            case ToDo.Rankup:
                _hearing.Add(() => ref Workbench.Promoted, (_, _) => CountOwned());
                break;
            case ToDo.Unlock_SP or ToDo.Unlock_SP_All:
                _hearing.Add(() => ref Workbench.Opened, (_, _) => CountOwned());
                break;
            case ToDo.Upgrade_SP or ToDo.Upgrade_SP_All:
                _hearing.Add(() => ref Workbench.Strengthened, (_, _, _) => CountOwned());
                break;
            case ToDo.Buy:
                _hearing.Add(() => ref Checkout.Bought, OnItemPurchased);
                break;
            case ToDo.Earn:
                _hearing.Add(() => ref Wallet.Earned, AddMoney);
                break;
            case ToDo.Spend:
                _hearing.Add(() => ref Wallet.Spent, AddMoney);
                break;
        }
        if (_quest.CountsWhatIsThere)
            CountOwned();
    }

    /// <summary>It may also have been in a crate.</summary>
    void OnItemPurchased(ShopData.ShopItemData item, ePurchaseType way)
    {
        Add(_thing.Is(item.m_ProductCategory, item.m_ItemName) ? 1 : 0);
        CountOwned();
    }

    void AddMoney(ePurchaseType currency, eProcessType process, int amount) => Add(currency == _thing.Currency ? amount : 0);

    void Add(int amount)
    {
        ActionCount += amount;
        CheckProgress();
    }

    /// <summary>Counts what the player has already.</summary>
    void CountOwned()
    {
        int owned = toDo switch
        {
            ToDo.Buy => _thing.CountOwned(),
            ToDo.Levelup => Highest(card => card.CurrentLevel),
            ToDo.Rankup => Highest(card => (int)card.RobotRank),
            ToDo.Unlock_SP => CountUnlocked(Terms.Special ?? eSpecialPowerType.SP_2),
            ToDo.Unlock_SP_All => CountUnlocked(eSpecialPowerType.SP_3),
            ToDo.Upgrade_SP => Highest(card => Terms.Special is { } special ? card.m_objSpecialPower.GetDamageLevel((int)special) : Specials(card).Max()),
            ToDo.Upgrade_SP_All => Highest(card => _thing.IsNamed ? Specials(card).Min() : Specials(card).Max()),
            _ => 0,
        };
        ActionCount = Math.Max(ActionCount, owned);
        CheckProgress();
    }

    int CountUnlocked(eSpecialPowerType special) => _thing.Robots.Count(card => card.m_objSpecialPower.MaxSPUnlockLevel >= special);

    /// <summary>The level of a named robot is shown as progress. Of others only one that is high enough counts.</summary>
    int Highest(Func<PlayerRobotCardInfo, int> level)
    {
        int highest = _thing.Robots.Select(level).DefaultIfEmpty().Max();
        return _thing.IsNamed || _times.IsMet(highest) ? highest : 0;
    }

    static IEnumerable<int> Specials(RobotCardInfo card) => Enumerable.Range(0, (int)eSpecialPowerType.Max_COUNT).Select(card.m_objSpecialPower.GetDamageLevel);
}
