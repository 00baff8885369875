using System.Numerics;

namespace Clankdown.Game;

/// <summary>What the shop shows in <see cref="Lesson.ChooseRobot"/> instead of its tabs: ten robots, of which Wren recommends three.</summary>
public static class ShopLesson
{
    const int DimDepth = 200, LitDepth = 380;
    const float Dim = 0.15f, PulseTo = 1.05f, PulseSeconds = 0.3f;

    static readonly eRobotCardName[] Robots =
    [
        eRobotCardName.kawaii, eRobotCardName.hazmat, eRobotCardName.ghostface, eRobotCardName.zerog, eRobotCardName.myrmillo,
        eRobotCardName.skarnveld, eRobotCardName.cryobot, eRobotCardName.brutalbarista, eRobotCardName.depthcharge, eRobotCardName.duhh,
    ];

    static readonly eRobotCardName[] Recommended = [eRobotCardName.zerog, eRobotCardName.skarnveld, eRobotCardName.brutalbarista];

    /// <summary>The positions of the three recommended robots.</summary>
    public static IEnumerable<Vector3> RecommendedPlaces(Node shop) =>
        Recommended.Select(robot => GridOf(shop).Node.Children[Array.IndexOf(Robots, robot)].World);

    internal static void Show(Node shop, bool isOn)
    {
        ScrollView list = shop.Find<ScrollView>("ftue_robot_scroll_view");
        list.Node.On = isOn;
        list.Enabled = false;                                  // keeps the three robots visible
        if (isOn && GridOf(shop).Node.Children.Count == 0)
            Fill(GridOf(shop));
    }

    static Grid GridOf(Node shop) => shop.Find<Grid>("ftue_grid_robot");

    static void Fill(Grid grid)
    {
        foreach (eRobotCardName robot in Robots)
        {
            bool isRecommended = Recommended.Contains(robot);
            Node holder = new("place", grid.Node);
            Panel panel = holder.Add<Panel>();
            panel.Depth = isRecommended ? LitDepth : DimDepth;
            panel.Color = new(1, 1, 1, isRecommended ? 1 : Dim);
            RobotCardHandler card = CardMaker.RobotCard(RobotFace.ForSale(robot), holder);
            card.Node.Get<Button>()?.Pressed = _ => Choose(robot);
            card.Node.Get<HitBox>()?.Enabled = isRecommended;       // the others cannot be chosen
            if (ShopData.Find(robot) is { GoldPrice: > 0 } item)
                card.price_value?.Text = Currency.Gold(item.GoldPrice);          // in gold, which the first fight has paid
            if (!isRecommended)
                continue;

            Content.Make("screens/parts/store_robot_intro", holder);
            card.Node.Pulse(PulseTo, PulseSeconds);
        }
        grid.Reposition();
    }

    /// <summary>Whoever has too little gold gets what is missing: the lesson only goes on with a new robot.</summary>
    static void Choose(eRobotCardName robot)
    {
        Wallet purse = Saved.Wallet;
        int price = ShopData.Find(robot)?.GoldPrice ?? 0;
        purse.IncreaseCoinsByValue(price - purse.GoldPoint, ePurchaseType.GOLD_POINTS, eProcessType.FREE);
        MenuLesson.Did(Lesson.ChooseRobot);
        ShowCaseScreen.Open(robot);
    }
}
