using System.Numerics;
using Clankdown.Bot;
using static Clankdown.Game.MenuScreenNames;

namespace Clankdown.Tests;

public sealed class QuickPressTests : ShopTest
{
    const int StepsToLook = 45, BurstsAPage = 12;

    static readonly (string Name, object? About)[] Pages =
    [
        (SHOP_SCREEN, ShopScreen.ShopType.shopPacks), (SHOP_SCREEN, ShopScreen.ShopType.shopSupportCard), (SHOP_SCREEN, ShopScreen.ShopType.synergyPacks), (SHOP_SCREEN, ShopScreen.ShopType.buffCard),
        (SHOWCASE_SCREEN, new ShowCaseRobotStruct { robotName = eRobotCardName.myrmillo, prevScreen = SHOP_SCREEN }), (UPGRADE_CARD_SCREEN, eRobotCardName.hazmat),
        (COINS_BUY_SCREEN, null), (ENERGY_BUY_SCREEN, null), (RECHARGE_ROBOT_SCREEN, null), (EDIT_BUFF_SCREEN, null), (PREFIGHT_SCREEN, null), (DECK_SCREEN, null),
        (SYNERGY_EDIT_TEAM, null), (LANDING_SCREEN, null),
    ];

    readonly Random _random = new(1);
    int _presses, _spent, _bought;

    /// <summary>
    /// Somebody looks, presses something, and presses on at once, as in a double click or with a nervous thumb. Only the first press was meant:
    /// it alone may cost something, and only one thing.
    /// </summary>
    [Fact]
    public void Whoever_presses_too_often_buys_once_and_only_what_they_chose()
    {
        Veteran.Become();
        Open();
        Wallet.Spent += (_, _, _) => _spent++;
        int presses = Amount.Of(sample: 800, full: 10_000);
        for (int page = 0; _presses < presses; page++)
        {
            Show(Pages[page % Pages.Length]);
            for (int burst = 0; burst < BurstsAPage && MainMenuContoller.Instance != null; burst++)
                Press();
        }
        Assert.True(_bought > presses / 50, $"only {_bought} things were bought");
    }

    void Show((string Name, object? About) page)
    {
        if (MainMenuContoller.Instance == null)
            Open();
        PopUpController.Instance.ForceClose();
        Menu.ShowLanding();
        if (page.Name != LANDING_SCREEN)
            Menu.PushScreen(page.Name, page.About);
    }

    void Press()
    {
        Run(StepsToLook);
        string where = $"{Menu.CurrentScreenName}, press {_presses}";
        Func<Hands> hands = _random.Next(4) == 0 ? Keys() : Mouse();
        _spent = 0;
        PressOnce(hands);
        Assert.True(_spent <= 1, $"{where}: one press paid {_spent} times");
        _bought += _spent;
        _spent = 0;
        for (int more = _random.Next(1, 4); more > 0; more--)
        {
            Run(_random.Next(1, 22));
            PressOnce(hands);
        }
        Run(5);
        Assert.True(_spent == 0, $"{where}: a press too many paid");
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
        Vector2 at = all.OrderByDescending(box => wantsToPay && box.Node.Get<Button>()!.Binds).Select(box => box.Middle).FirstOrDefault(IsOnTop);
        return () => new(at + new Vector2(_random.Next(3), _random.Next(3)), Left: true);

        bool IsOnTop(Vector2 place)
        {
            App.Step(new(place));
            return App.Input.Hot?.Get<Button>() is { Enabled: true };
        }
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
