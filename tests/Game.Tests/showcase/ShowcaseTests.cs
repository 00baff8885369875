/*
 * Drives the page that shows a single robot on a stage, together with the two cameras of that
 * stage. Show opens the page from another one, so that there is somewhere to go back to. The stage
 * is a scene node of its own, apart from the page: tests press buttons on the page and read robot,
 * cameras and effects from the stage. A flight of the special camera comes first, and tests that
 * swipe or take a picture end it before they go on.
 */
using System.Numerics;

namespace Clankdown.Tests;

public sealed class ShowcaseTests : CardTest
{
    public ShowcaseTests()
    {
        // Equal terms for every robot in the table: which buttons appear then depends on the robot
        // and the page it was opened from, not on the shipped prices.
        foreach (ShopData.ShopItemData robot in ShopData.Instance.Of(eProductCategory.ROBOT_CARD))
            (robot.IsOnSale, robot.FullGoldPrice, robot.FullDigiPrice) = (true, 10, 100);
    }

    static Node Screen => Menu.Screen<ShowCaseScreen>().Node;

    /// <summary>Which buttons can be pressed, depending on the robot that is shown.</summary>
    [Theory]
    [InlineData(eRobotCardName.zerog, typeof(OwnRobotSynergyScreen), "robot_name 1_digi_buy 2_gold_buy ScreenToggleBtn")]
    [InlineData(eRobotCardName.zerog, typeof(UpgradeCardScreen), "")]                          // only the robot
    [InlineData(eRobotCardName.duhh, typeof(OwnRobotSynergyScreen), "robot_name loginbtn ScreenToggleBtn")]
    [InlineData(eRobotCardName.tyrant, typeof(OwnRobotSynergyScreen), "ScreenToggleBtn tyrant_lock_msg")]
    public void Showcase_offers_only_the_ways_to_get_this_robot(eRobotCardName robot, Type from, string parts)
    {
        Show(robot, from);
        // The filter keeps the order of this array, so the expected strings follow it and not the
        // layout of the page.
        Assert.Equal(parts, string.Join(' ', new[] { "robot_name", "1_digi_buy", "2_gold_buy", "loginbtn", "ScreenToggleBtn", "tyrant_lock_msg" }
            .Where(name => Screen[name].Active)));
        Press("BackButton");
        Assert.Equal(from, Page);
        // Leaving must also clear the robot from the stage, which is not part of the page.
        Assert.Empty(Stage["Robot_Spawn"].Children);
    }

    [Fact]
    public void Synergies_are_known_to_whoever_has_opened_them_in_the_showcase()
    {
        Show(eRobotCardName.zerog, typeof(ShopScreen));
        Assert.Equal(0, Saved.Stats[Total.SynergiesSeen]);
        Press("synergy_button");
        Assert.Equal(1, Saved.Stats[Total.SynergiesSeen]);
    }

    [Fact]
    public void The_flight_ends_by_a_touch_and_a_swipe_leads_the_camera_round()
    {
        Show(eRobotCardName.zerog, typeof(OwnRobotSynergyScreen));
        ShowcaseSpecialCamera flight = Stage.Find<ShowcaseSpecialCamera>("spcam");
        DealerCameraController camera = Stage.Find<DealerCameraController>("showcase_camera");
        Assert.True(flight.bSPCamActive && !camera.Node.Own<Camera>().Enabled);
        // A touch that is lifted on the same spot ends the flight and hands the picture over to
        // the showcase camera.
        Touch(0, 0);
        Lift(0, 0);
        Run(3);
        Assert.True(!flight.bSPCamActive && camera.Node.Own<Camera>().Enabled);

        Assert.True(Stage["VFX_Spawn"].Children.Single().Own<Particles>().IsPaused);      // it goes on shining

        // The camera circles a point 0.9 above the origin. Its distance from there is kept for the
        // end of the test, where it must be the same to within 0.01 although the camera has moved
        // by at least 1.
        float distance = Vector3.Distance(camera.Node.World, Vector3.UnitY * 0.9f);
        Vector3 before = camera.Node.World;
        for (int x = 0; x <= 200; x += 10)
            Touch(x);
        // The finger is still down here, after moving 10 a step up to 200. The swipe has brought
        // the speed close to 60, but not beyond.
        Assert.InRange(camera.m_fAngularSpeedHorz, 59, 60);
        Lift(200);
        Run(120);
        Assert.InRange(Vector3.Distance(before, camera.Node.World), 1, 100);
        Assert.Equal(distance, Vector3.Distance(camera.Node.World, Vector3.UnitY * 0.9f), 0.01f);
    }

    [Theory]
    [InlineData(typeof(OwnRobotSynergyScreen))]
    [InlineData(typeof(UpgradeCardScreen))]
    public void No_swipe_leads_the_camera_under_the_floor(Type from)
    {
        Show(eRobotCardName.zerog, from);
        // Ends the flight directly, so that the swipes below move the showcase camera.
        Stage.Find<ShowcaseSpecialCamera>("spcam").StopAnimation();
        Run(3);
        for (int swipe = 0; swipe < 5; swipe++)
        {
            // Five swipes of 300 in the same direction push far more than one would, and the
            // height must still end between 0.15 and 0.45.
            for (int y = -150; y <= 150; y += 10)
                Touch(0, y);
            Lift(0, 150);
        }
        Assert.InRange(Stage["showcase_camera"].World.Y, 0.15f, 0.45f);
    }

    [Fact]
    public void A_page_that_closes_while_its_panels_slide_lets_the_player_leave_the_next_time()
    {
        Show(eRobotCardName.zerog, typeof(OwnRobotSynergyScreen));
        Press("ScreenToggleBtn");
        // A purchase closes the page, even one of another robot than the one shown. It is sent
        // right after the toggle, with no Run in between to let the panels arrive.
        Checkout.Bought.Send(ShopData.Find("bubbles")!, ePurchaseType.DIGI_POINTS);
        Assert.Equal(typeof(OwnRobotSynergyScreen), Page);

        Show(eRobotCardName.zerog, typeof(UpgradeCardScreen));
        // Works only if the interrupted slide has left nothing behind that blocks the buttons of
        // the newly opened page.
        Press("BackButton");
        Assert.Equal(typeof(UpgradeCardScreen), Page);
    }

    /// <summary>Without a window there is no picture: the player hears so, and nothing counts.</summary>
    [Fact]
    public void A_picture_that_cannot_be_kept_does_not_count()
    {
        Show(eRobotCardName.zerog, typeof(OwnRobotSynergyScreen));
        Touch(0, 0);
        Lift(0, 0);
        Run(3);
        Press("camra_btn");
        Run(10);
        Assert.Equal(Texts.Of("fb_img_post_failed"), App.Top.Search("Pop1TopMsg")?.Get<Label>()?.Text);
        Assert.Equal(0, Saved.Stats.GetImageSharedCount());
        // The button is back after the failure, so the player is not stuck on a page cleared for
        // the picture.
        Assert.True(Screen["BackButton"].Active);
    }

    [Fact]
    public void The_shop_shows_what_is_on_sale_or_owned_but_no_prizes()
    {
        // The constructor has put razor on sale. Taking it off hides it, and owning it shows it
        // again whatever the sale says; owning also brings out the prize.
        Assert.True(RobotVisibility.IsShown(eRobotCardName.razor));
        Assert.False(RobotVisibility.IsShown(eRobotCardName.ghost));        // the main prize of a challenge
        ShopData.Find("razor")!.IsOnSale = false;
        Assert.False(RobotVisibility.IsShown(eRobotCardName.razor));
        Own(eRobotCardName.razor);
        Own(eRobotCardName.ghost);
        Assert.True(RobotVisibility.IsShown(eRobotCardName.razor) && RobotVisibility.IsShown(eRobotCardName.ghost));
    }

    static Node Stage => App.Current.Top["Showcase"];

    void Show(eRobotCardName robot, Type from)
    {
        // This page has to be open first, as the showcase returns to it and also chooses its parts
        // by it.
        Menu.Open(from);
        Open(typeof(ShowCaseScreen), robot);
    }
}
