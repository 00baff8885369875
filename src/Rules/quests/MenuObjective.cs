namespace Clankdown.Rules;

/// <summary>Counts what is done in the menu: buying a silver robot, for example.</summary>
public sealed class MenuObjective : QuestTarget
{
    /// <summary>A robot, a grade, a crate or a currency; empty for any robot.</summary>
    readonly string _subject;

    internal MenuObjective(Quest quest) : base(quest) => _subject = Terms.Subject is [var word, ..] ? word : "";

    private protected override bool IsCountShown => IsNamed || Terms.Deed is not (ToDo.Levelup or ToDo.Rankup or ToDo.Upgrade_SP);

    /// <summary>Whether it is about a certain robot.</summary>
    bool IsNamed => Strings.FindMember<eRobotCardName>(_subject) != null;

    /// <summary>The player's robots that count.</summary>
    IEnumerable<PlayerRobotCardInfo> Robots => Saved.Game.Robots.Values.Where(Fits);

    private protected override void Watch()
    {
        switch (Terms.Deed)
        {
            case ToDo.Equip:
                _hearing.Add(RobotsEquipped, (first, second, third) => Add(new[] { first, second, third }.Count(Fits)));
                break;
            case ToDo.Levelup:
                _hearing.Add(RobotLevelUp, (_, _) => CountOwned());
                break;
            case ToDo.Rankup:
                _hearing.Add(Workbench.Promoted, (_, _) => CountOwned());
                break;
            case ToDo.Upgrade_SP:
                _hearing.Add(Workbench.Strengthened, (_, _, _) => CountOwned());
                break;
            case ToDo.Buy:
                _hearing.Add(Checkout.Bought, OnItemPurchased);
                break;
            case ToDo.Earn:
                _hearing.Add(Wallet.Earned, AddMoney);
                break;
            case ToDo.Spend:
                _hearing.Add(Wallet.Spent, AddMoney);
                break;
        }
        CountOwned();
    }

    bool Fits(eRobotCardName robot) => robot.Card is { } card && Fits(card);

    bool Fits(PlayerRobotCardInfo card) => _subject == "" || _subject == $"{card.m_eRobotName}" || _subject == $"{card.RobotCardType}";

    /// <summary>A robot may also have been in a crate.</summary>
    void OnItemPurchased(ShopData.ShopItemData item, ePurchaseType way)
    {
        Add(Fits(item.Robot) || item.m_ItemName == _subject ? 1 : 0);
        CountOwned();
    }

    void AddMoney(ePurchaseType currency, eProcessType process, int amount) => Add($"{currency}" == _subject ? amount : 0);

    void Add(int amount)
    {
        ActionCount += amount;
        Save();
    }

    /// <summary>Counts what the player has already.</summary>
    void CountOwned()
    {
        int owned = Terms.Deed switch
        {
            ToDo.Buy => Robots.Count(),
            ToDo.Levelup => Highest(card => card.CurrentLevel),
            ToDo.Rankup => Highest(card => (int)card.RobotRank),
            ToDo.Upgrade_SP => Highest(LevelOfSpecial),
            _ => 0,
        };
        ActionCount = Math.Max(ActionCount, owned);
        Save();
    }

    /// <summary>The level of a named robot is shown as progress. Of others only one that is high enough counts.</summary>
    int Highest(Func<PlayerRobotCardInfo, int> level)
    {
        int highest = Robots.Select(level).DefaultIfEmpty().Max();
        return IsNamed || highest >= ActionCountLimit ? highest : 0;
    }

    int LevelOfSpecial(PlayerRobotCardInfo card) => Terms.Special is { } special
        ? card.m_objSpecialPower.GetDamageLevel((int)special)
        : Enumerable.Range(0, (int)eSpecialPowerType.Max_COUNT).Max(card.m_objSpecialPower.GetDamageLevel);
}
