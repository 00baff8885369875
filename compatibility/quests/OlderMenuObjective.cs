/*
 * Keeps the count of a menu task up to date by listening to the events that belong to its deed.
 * Watch chooses the event, and OlderMenuSubject decides which robots, goods or money fit.
 * Equipping, earning and spending add to the count, levels and unlocked specials are read from
 * what the player owns, and buying does both. Both ways end in CheckProgress of the base class,
 * which saves the count or completes the task.
 */
using static Clankdown.Compatibility.OlderTerms;

namespace Clankdown.Compatibility;

/// <summary>Counts what is done in the menu for tasks with <see cref="OlderTerms"/>. Today's have a <see cref="MenuObjective"/>.</summary>
sealed class OlderMenuObjective : DailyQuestTarget
{
    readonly OlderMenuSubject _thing;

    internal OlderMenuObjective(Quest quest, OlderTerms terms) : base(quest, terms) => _thing = new(terms.ToDo, terms.Subject);

    /// <summary>
    /// Highest gives 0 for an unnamed robot until one is good enough, so a count would stand at 0
    /// and tell the player nothing.
    /// </summary>
    private protected override bool IsCountShown => _terms.ToDo switch
    {
        Deeds.Levelup or Deeds.Rankup => _thing.IsNamed,
        Deeds.Upgrade_SP => _thing.IsNamed && _terms.Special != null,
        _ => true,
    };

    private protected override void Watch()
    {
        switch (_terms.ToDo)
        {
            case Deeds.Equip:
                // Adds up over several changes of the team: two fitting robots now and one at the
                // next change make 3.
                _hearing.Add(QuestTarget.RobotsEquipped, (first, second, third) => Add(new[] { first, second, third }.Count(_thing.Fits)));
                break;
            case Deeds.Levelup:
                _hearing.Add(QuestTarget.RobotLevelUp, (_, _) => CountOwned());
                break;
            case Deeds.Rankup:
                _hearing.Add(Workbench.Promoted, (_, _) => CountOwned());
                break;
            case Deeds.Unlock_SP or Deeds.Unlock_SP_All:
                _hearing.Add(Workbench.Opened, (_, _) => CountOwned());
                break;
            case Deeds.Upgrade_SP or Deeds.Upgrade_SP_All:
                _hearing.Add(Workbench.Strengthened, (_, _, _) => CountOwned());
                break;
            case Deeds.Buy:
                _hearing.Add(Checkout.Bought, OnItemPurchased);
                break;
            case Deeds.Earn:
                _hearing.Add(Wallet.Earned, AddMoney);
                break;
            case Deeds.Spend:
                _hearing.Add(Wallet.Spent, AddMoney);
                break;
        }
        // What the player owned before the task was opened can count at once, without waiting for
        // an event.
        if (_terms.CountsWhatIsThere)
            CountOwned();
    }

    /// <summary>It may also have been in a crate.</summary>
    void OnItemPurchased(ShopData.ShopItemData item, ePurchaseType way)
    {
        // The purchase is added first, then the count is raised to the number owned if that is
        // higher: 1 after the purchase with 3 owned gives 3. For packs the number owned is 0, so
        // only purchases count.
        Add(_thing.Is(item.m_ProductCategory, item.m_ItemName) ? 1 : 0);
        CountOwned();
    }

    /// <summary>
    /// If the task names no known currency, the comparison with null fails and the amount added is
    /// 0.
    /// </summary>
    void AddMoney(ePurchaseType currency, eProcessType process, int amount) => Add(currency == _thing.Currency ? amount : 0);

    void Add(int amount)
    {
        ActionCount += amount;
        CheckProgress();
    }

    /// <summary>Counts what the player has already.</summary>
    void CountOwned()
    {
        // For all specials of a named robot the weakest decides: levels 3, 2 and 5 count as 2. A
        // deed without a case gives 0, which leaves the count unchanged.
        int owned = _terms.ToDo switch
        {
            Deeds.Buy => _thing.CountOwned(),
            Deeds.Levelup => Highest(card => card.CurrentLevel),
            Deeds.Rankup => Highest(card => (int)card.RobotRank),
            Deeds.Unlock_SP => CountUnlocked(_terms.Special ?? eSpecialPowerType.SP_2),
            Deeds.Unlock_SP_All => CountUnlocked(eSpecialPowerType.SP_3),
            Deeds.Upgrade_SP => Highest(card => _terms.Special is { } special ? card.m_objSpecialPower.GetDamageLevel((int)special) : Specials(card).Max()),
            Deeds.Upgrade_SP_All => Highest(card => _thing.IsNamed ? Specials(card).Min() : Specials(card).Max()),
            _ => 0,
        };
        // The count never falls here, even if the player now owns less or Highest returns 0.
        ActionCount = Math.Max(ActionCount, owned);
        CheckProgress();
    }

    /// <summary>
    /// A robot that has unlocked a higher special counts as well.
    /// </summary>
    int CountUnlocked(eSpecialPowerType special) => _thing.Robots.Count(card => card.m_objSpecialPower.MaxSPUnlockLevel >= special);

    /// <summary>The level of a named robot is shown as progress. Of others only one that is high enough counts.</summary>
    int Highest(Func<PlayerRobotCardInfo, int> level)
    {
        // With no fitting robot the highest level is 0. For a limit of 10, an unnamed robot at
        // level 7 gives 0 and one at level 10 gives 10; a named one at level 7 gives 7.
        int highest = _thing.Robots.Select(level).DefaultIfEmpty().Max();
        return _thing.IsNamed || highest >= ActionCountLimit ? highest : 0;
    }

    static IEnumerable<int> Specials(RobotCardInfo card) => Enumerable.Range(0, (int)eSpecialPowerType.Max_COUNT).Select(card.m_objSpecialPower.GetDamageLevel);
}
