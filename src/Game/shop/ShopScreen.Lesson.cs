/*
 * Replaces the tabs of the shop with a fixed list of robots until the player may go anywhere.
 * ShowLesson switches between the two and has AddLesson fill the grid on the first visit. The
 * cards are dimmed, and Recommend lights up three of them. The names of the holders tie it
 * together: RecommendedPlaces finds robots by the end of the name, and ShowLesson finds the lights
 * by its start.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <content>The first visit of a new player: the shop shows ten robots, and Wren recommends three of them.</content>
public sealed partial class ShopScreen
{
    const int RobotsOnList = 10, DimDepth = 200, LitDepth = 380;
    const float Dim = 0.15f, PulseTo = 1.05f, PulseSeconds = 0.3f;
    const string Light = "store_robot_intro";

    /// <summary>
    /// Only the first RobotsOnList entries are shown, so the last two of these twelve are not. The
    /// recommended robots must be among the first ten, or RecommendedPlaces finds no holder for
    /// them.
    /// </summary>
    static readonly eRobotCardName[] ftueRobotShop =
    [
        eRobotCardName.kawaii, eRobotCardName.hazmat, eRobotCardName.ghostface, eRobotCardName.zerog, eRobotCardName.myrmillo, eRobotCardName.skarnveld,
        eRobotCardName.cryobot, eRobotCardName.brutalbarista, eRobotCardName.depthcharge, eRobotCardName.duhh, eRobotCardName.dreadbot, eRobotCardName.bubbles,
    ];

    static readonly eRobotCardName[] Recommended = [eRobotCardName.zerog, eRobotCardName.skarnveld, eRobotCardName.brutalbarista];

    /// <summary>The positions of the three recommended robots.</summary>
    public IEnumerable<Vector3> RecommendedPlaces()
    {
        NodeList robots = m_Center.Search<Grid>("ftue_grid_robot").Node.Children;
        // Holders have names such as 003_zerog. First throws if there is no match, so the list
        // must have been filled before.
        return Recommended.Select(robot => robots.First(holder => holder.Name.EndsWith($"_{robot}", StringComparison.Ordinal)).World);
    }

    /// <summary>Returns false after the tutorial. Then the normal shop is shown.</summary>
    bool ShowLesson()
    {
        ScrollView list = m_Center.Search<ScrollView>("ftue_robot_scroll_view");
        list.Node.On = !ThisMenu.MayGoAnywhere;
        // Runs in both cases, so that the tabs come back after the lesson. Only the selected tab
        // gets its list back.
        foreach (CardTab tab in _tabs.Values)
        {
            tab.Toggle.Node.On = ThisMenu.MayGoAnywhere;
            tab.Scroll.Node.On = ThisMenu.MayGoAnywhere && tab.Toggle.IsOn;
        }
        if (ThisMenu.MayGoAnywhere)
            return false;

        _currentSubScreen = s_Type = ShopType.ftueShopRobot;
        list.Enabled = false;                                  // keeps the three robots visible
        Node grid = m_Center.Search<Grid>("ftue_grid_robot").Node;
        // The cards are made once. On a later visit they are kept, and only the lights on them are
        // switched off.
        if (grid.Children.Count == 0)
            AddLesson(grid);
        else
            foreach (Node light in grid.Children.SelectMany(holder => holder.Children).Where(node => node.Name.StartsWith(Light, StringComparison.Ordinal)))
                light.On = false;
        return true;
    }

    void AddLesson(Node grid)
    {
        for (int i = 0; i < RobotsOnList; i++)
        {
            eRobotCardName robot = ftueRobotShop[i];
            Node holder = new($"{i:000}_{robot}", grid);
            Panel panel = holder.Add<Panel>();
            panel.Depth = DimDepth;
            panel.Color = new(1, 1, 1, Dim);
            // The holder stays even without a card, and so does its name.
            if (CardMaker.BasicRobotCard(robot, holder, eCardType.Basic) is not { } card)
                continue;

            card.Node.Name = holder.Name;
            bool isRecommended = Recommended.Contains(robot);
            card.Node.Get<Button>()?.Pressed = _ => Choose(robot);
            // Disabling the hit box is what blocks the other seven; their buttons have a handler
            // as well.
            card.Node.Get<HitBox>()?.Enabled = isRecommended;       // the others cannot be chosen
            if (ShopData.Instance.GetItemDataFromItemName($"{robot}") is { GoldPrice: > 0 } item)
                card.price_value?.Text = Currency.Gold(item.GoldPrice);          // in gold, which the first fight has paid
            if (isRecommended)
                Recommend(holder, panel, card.Node, i);
        }
        grid.Own<Grid>().Reposition();
    }

    static void Recommend(Node holder, Panel panel, Node card, int place)
    {
        // Undoes the dimming that AddLesson gives to every panel: depth 200 becomes 380, and
        // opacity 0.15 becomes 1.
        panel.Depth = LitDepth;
        panel.Color = Vector4.One;
        // For the robot at place 3 the name is store_robot_intro3. ShowLesson relies on that
        // beginning.
        Content.Make("Prefabs/store_robot_intro", holder)?.Name = $"{Light}{place}";
        card.Pulse(1, PulseTo, PulseSeconds);
    }

    void Choose(eRobotCardName robot)
    {
        // The step is marked as done before the showcase opens.
        MenuLesson.Did(Lesson.ChooseRobot);
        ShowCaseScreen.Open(robot);
    }
}
