using System.Numerics;
using Clankdown.Bot;

namespace Clankdown.Tests;

public sealed class QuickPressTests : ShopTest
{
    const int StepsToLook = 45, BurstsAPage = 12;
    const int StepsToBuffs = 100;               // after a press on FIGHT: their page must not come over the next one

    static readonly (Type Type, object? About)[] Pages =
    [
        (typeof(ShopScreen), ShopScreen.ShopType.shopPacks), (typeof(ShopScreen), ShopScreen.ShopType.shopRobots), (typeof(ShopScreen), ShopScreen.ShopType.shopSupportCard),
        (typeof(ShopScreen), ShopScreen.ShopType.synergyPacks), (typeof(ShopScreen), ShopScreen.ShopType.buffCard),
        (typeof(ShowCaseScreen), eRobotCardName.myrmillo),
        (typeof(UpgradeCardScreen), eRobotCardName.hazmat),
        (typeof(CoinsBuyScreen), null), (typeof(EnergyBuyScreen), null), (typeof(RechargeRobotScreen), null),
        (typeof(EditBuffScreen), null), (typeof(PreFightScreen), null), (typeof(DeckScreen), DeckScreen.DeckType.deckSellCard),
        (typeof(SynergyEditTeam), null), (typeof(LandingScreen), null),
    ];

    readonly Random _random = new(1);
    readonly List<int> _paid = [];
    readonly HashSet<string> _read = [];        // since the player came to a page: equal chances are paid later, when the fight begins
    int _presses, _bought;

    /// <summary>
    /// Somebody looks, presses something, and presses on at once, as in a double click or with a nervous thumb. Only the first press was meant:
    /// it alone may cost something, and only one thing.
    /// </summary>
    [Fact]
    public void Whoever_presses_too_often_buys_once_and_only_what_they_chose()
    {
        Open();
        Wallet.Spent.Listeners += (_, _, price) => _paid.Add(price);
        Wallet.Recharged.Listeners += (amount, _) => _paid.AddRange(amount < 0 ? [1] : []);
        Checkout.Sold.Listeners += item => _paid.Add(item.SellPrice);
        int presses = Amount.Of(sample: 800, full: 10_000);
        for (int page = 0; _presses < presses; page++)
        {
            if (page % Pages.Length == 0)
                Want();
            Show(Pages[page % Pages.Length]);
            for (int burst = 0; burst < BurstsAPage && MainMenuContoller.Instance != null; burst++)
            {
                if (burst % 4 == 3)
                    Carry();
                Press();
            }
        }
        Assert.True(_bought > presses / 100, $"only {_bought} things were bought");
    }

    /// <summary>The player can pay for everything and could do with it.</summary>
    static void Want()
    {
        Veteran.Become();
        Purse.EnergyUnits = Rich;
        foreach (eBuffs buff in BuffSystem.Cards)
            Saved.Game.DecreaseBuffCardByValue(buff, buff.Copies);
        foreach (PlayerRobotCardInfo robot in Saved.Game.Team)
            robot.Energy.Level = 0;
    }

    void Show((Type Type, object? About) page)
    {
        Run(StepsToBuffs);
        _read.Clear();
        if (MainMenuContoller.Instance == null)
            Open();
        PopUpController.Instance.ForceClose();
        Menu.StartAt<LandingScreen>();
        Menu.Open(page.Type, page.About);
    }

    void Press()
    {
        Run(StepsToLook);
        if (MainMenuContoller.Instance == null)
            return;         // an earlier press has led into the ring
        string where = $"{Page}, press {_presses}";
        Func<Hands> hands = _random.Next(4) switch { 0 => Keys(), 1 => BothHands(), _ => Mouse() };
        _read.UnionWith(App.Top.All<Label>().Select(label => label.Text));
        _paid.Clear();
        PressOnce(hands);
        Assert.True(_paid.Count <= 1, $"{where}: one press paid {_paid.Count} times");
        Assert.All(_paid, price => Assert.True(_read.Any(text => text.Contains(Texts.Number(price))), $"{where}: nobody has said that it costs {price}"));
        _bought += _paid.Count;
        _paid.Clear();
        for (int more = _random.Next(1, 4); more > 0; more--)
        {
            Run(_random.Next(1, 22));
            PressOnce(hands);
        }
        Run(5);
        int due = MainMenuContoller.Instance == null ? 1 : 0;       // equal chances are paid when the fight begins, half a second after the press
        Assert.True(_paid.Count <= due, $"{where}: a press too many paid");
    }

    /// <summary>A buff that the player has not is offered where it is put.</summary>
    void Carry()
    {
        DragItem[] things = [.. App.Top.All<DragItem>().Where(thing => thing.IsLoose)];
        DropArea[] places = [.. App.Top.All<DropArea>()];
        if (things.Length > 0 && places.Length > 0)
            Drag(things[_random.Next(things.Length)].Node, Middle(places[_random.Next(places.Length)].Node));
    }

    void PressOnce(Func<Hands> hands)
    {
        _presses++;
        App.Step(hands());
        App.Step(hands() with { Left = false, Keys = null });
    }

    /// <summary>On one spot, as well as a hand can hold still: mostly on something that costs, if there is any.</summary>
    Func<Hands> Mouse()
    {
        HitBox[] all = [.. App.Top.All<HitBox>().Where(box => box.Node.Get<Button>() != null)];
        _random.Shuffle(all);
        bool wantsToPay = _random.Next(4) > 0;
        Vector2 at = all.OrderByDescending(box => wantsToPay && box.Node.Own<Button>().Binds).Select(box => box.Middle).FirstOrDefault(IsOnTop);
        return () => new(at + new Vector2(_random.Next(3), _random.Next(3)), Left: true);

        bool IsOnTop(Vector2 place)
        {
            App.Step(new(place));
            return App.Input.Hot?.Get<Button>() is { Enabled: true };
        }
    }

    /// <summary>A click and a key in the same step.</summary>
    Func<Hands> BothHands()
    {
        (Func<Hands> keys, Func<Hands> mouse) = (Keys(), Mouse());
        return () => mouse() with { Keys = keys().Keys };
    }

    /// <summary>Some arrows, then one key again and again.</summary>
    Func<Hands> Keys()
    {
        for (int arrows = _random.Next(4); arrows > 0; arrows--)
            Key(Engine.Key.Left + _random.Next(4));
        Key key = _random.Next(2) == 0 ? Engine.Key.Enter : Engine.Key.Space;
        return () => new(App.Input.Pointer, Keys: [key]);
    }
}
