/*
 * Checks the older interface to fights: states, meters, quick time events, observers, camera moves
 * and the data files that ship for scripts. Some tests start a fight and advance it with Run,
 * Until or Await before they look. Others read an older file and compare it with today's table, or
 * hand NewAISettings lines made up on the spot. As these files are read by position, the tests
 * also fix which line gives which value.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

/// <summary>What older scripts may ask of a fight.</summary>
public sealed class OlderFightTests : ArenaTest
{
    /// <summary>
    /// xUnit makes a new object for each test, so each one begins with the shipped content.
    /// </summary>
    public OlderFightTests() => PackagedContent.Of(Shipped).StandIn();

    [Fact]
    public void The_way_from_the_ring_to_the_shop_ends_there()
    {
        Fight();
        InGameController.InScene!.OpenStoreFromIGMenu(0);
        // The menu's object can be missing until its scene is there, hence the question mark.
        Await(() => MainMenuContoller.Instance?.CurrentScreenName == MenuScreenNames.SHOP_SCREEN);
    }

    [Fact]
    public void The_state_of_a_fight_says_who_has_won()
    {
        Fight();
        Teams.Decide(isWon: true);
        // The decision alone does not end the fight: the state first names the winner's animation,
        // and GameWon comes when the teams are done.
        Assert.Equal(GameState.Win_Animation, GameStateMachine.State);
        Until(() => Teams.IsOver);
        Assert.Equal(GameState.GameWon, GameStateMachine.State);
    }

    /// <summary>As much as if it had hit.</summary>
    [Theory]
    [InlineData(eCharacterState.SP1, 200)]
    [InlineData(eCharacterState.SP2, 100)]
    public void A_special_that_fails_is_paid_for(eCharacterState special, float left)
    {
        Fight();
        // From a full meter of 300, SP1 takes 100 and leaves 200, and SP2 takes 200 and leaves
        // 100.
        Player.specialMeter.max_spp = 300;
        Player.specialMeter.FillToMax();
        Player.MissedSpecialMove(special);
        Assert.Equal(left, Player.specialMeter.SpecialPowerPoints);
    }

    [Fact]
    public void A_quick_time_event_is_heard_from_its_beginning_to_its_end()
    {
        Fight();
        string heard = "";
        QTEventManager.OnQTEStarted += key => heard += "+" + key;
        QTEventManager.OnFirstInputReceived += _ => heard += "!";
        QTEventManager.OnQTEStopped += key => heard += "-" + key;
        Teams.QuickTime.Begin(Player, "QTESpecialTap", seconds: 0.5f);
        // Lets the start be heard before the tap, as the text below depends on the order.
        Run(5);
        Teams.QuickTime.ReceiveInputs(SwipeDirection.Tap);
        Until(() => !Teams.QuickTime.IsActive);
        // Two more steps, so that the end is heard even if it is told after IsActive has gone
        // false.
        Run(2);
        Assert.Equal("+QTESpecialTap!-QTESpecialTap", heard);
    }

    [Fact]
    public void An_observer_hears_what_a_robot_does()
    {
        Fight();
        Listener listener = new();
        Player.observer = listener;
        Run(1);
        Player.SetState(eCharacterState.LP1, 0);
        Until(() => Player.state == eCharacterState.Stance);
        Run(1);
        // Only the end is compared, as the observer may have heard other states before the blow.
        Assert.EndsWith("LP1 hit Stance", string.Join(' ', listener.Heard));
    }

    sealed class Listener : AnimationControllerObserver
    {
        /// <summary>
        /// States and hits share one list, which is what shows the hit to fall between LP1 and
        /// Stance.
        /// </summary>
        public readonly List<string> Heard = [];

        public override void StateSet(eCharacterState state, AnimationController robot) => Heard.Add($"{state}");
        public override void OnHitFrame(AnimationController robot) => Heard.Add("hit");
    }

    [Fact]
    public void The_older_list_of_camera_moves_films_a_robot_as_the_game_does()
    {
        Fight();
        SpecialCamera camera = Player.MySpecialCamera!;
        // A copy, as the moves are cleared and read anew from the older list. Without it the table
        // would be compared with itself.
        Dictionary<eSpCameraState, List<string>> moves = new(camera.SpCamAnimTable);
        camera.Moves.Clear();
        camera.ReadMoveList();
        Assert.Equal(moves, camera.SpCamAnimTable);
        // With a single flight for each state there is no choice between several.
        Assert.All(moves.Values, flights => Assert.Single(flights));
    }

    [Fact]
    public void The_older_files_of_clip_speeds_say_the_same_as_the_table()
    {
        // Goes through the whole catalogue, so a robot added there needs its older speed file too.
        foreach (eRobotCardName robot in RobotCatalogue.Instance.Robots.Keys)
            Assert.Equal(StructAnimationSpeed.Load(robot).m_objRobotSpeedList, TagTeamController.LoadRobotSpeedData(RobotType.OPPONENT, $"{robot}")!.m_objRobotSpeedList);
    }

    [Fact]
    public void The_older_files_of_clip_events_say_the_same_as_the_table()
    {
        Fight(new TrialFight { Players = ["vantrix"], Opponents = ["khan"] });
        AnimationEventList[] files = Player.Node.Own<ClipEvents>().animEvents;
        for (eCharacterState state = eCharacterState.GetUpBack; state < eCharacterState.Last; state++)
        {
            List<ClipEvent> events = Player.ClipPlayer[Player.animInfoList[(int)state]!.animName]!.Events;
            // Events in the table need not stand in order of time, so they are sorted before the
            // comparison. Today turns an older event into the present kind.
            Assert.Equal(events.OrderBy(it => it.Time), files[(int)state].list.Select(it => it.Today));
        }
        // If both sides were empty, the loop above would pass as well; this makes sure that
        // something was compared.
        Assert.NotEmpty(files[(int)eCharacterState.SP3Reaction].list);
    }

    [Fact]
    public void The_file_of_a_mind_gives_longer_arms_a_longer_reach()
    {
        string[] lines = [.. Enumerable.Repeat("10,20,30,40,0,0,0", 200)];
        (lines[141], lines[142], lines[143]) = ("250", "300", "0.3");
        NewAISettings settings = new() { aiDataFile = new GameTable("mind.txt", lines) };
        settings.Parse(RobotHitReachType.Long);
        // Parsed twice on purpose: the longer reach must be added to the file's values, not to the
        // result of the first parse.
        settings.Parse(RobotHitReachType.Long);
        // The file gives hundredths: 250 becomes 2.5, and long arms add 0.36, which makes 2.86. In
        // the same way 300 becomes 3.36. The step of 0.3 seconds does not depend on the arms.
        Assert.Equal([2.86f, 3.36f, 0.3f], [settings.RangeMid, settings.RangeFar, settings.AIUpdateStepSecs], (a, b) => MathF.Abs(a - b) < 0.001f);
        Assert.Equal([10f, 20, 30, 40, 0, 0, 0], settings.AggressiveProbabilities[68]);
    }

    [Fact]
    public void The_file_of_a_mind_says_where_it_is_wrong()
    {
        string[] lines = [.. Enumerable.Repeat("10,20,30,40,0,0,0", 199)];
        lines[32] = "x,20,30,40,0,0,0";
        ExpectedErrors.AddRange(["mind.txt:199: the file ends here, it needs 200 lines", "mind.txt:33: the number: \"x\" is not a number"]);
        NewAISettings settings = new() { aiDataFile = new GameTable("mind.txt", lines) };
        settings.Parse();
        Assert.Equal(100, settings.Heavy);
    }

    /// <summary>The files that ship for others are written and read by position, so a line in the wrong place would give every works wrong values.</summary>
    [Theory]
    [InlineData("Tier1")]
    [InlineData("Tier5")]
    [InlineData("Practice")]
    public void The_file_of_a_mind_says_the_same_as_the_tables(string mind)
    {
        NewAISettings tables = NewAISettings.Load(mind), file = new() { aiDataFile = GameTable.Open($"AIConfig/{mind}{(mind == "Practice" ? "" : "Fight")}.txt") };
        file.Parse();
        Assert.Equal((tables.IdleSeconds, tables.CoverUp), (file.IdleSeconds, file.CoverUp));
        Assert.Equal(tables.Blows, file.Blows);
        // This number may differ by up to 0.1 between file and tables; the others have to be
        // equal.
        Assert.Equal(tables.Heavy, file.Heavy, 0.1f);
    }

    [Fact]
    public void The_fight_is_drawn_in_whole_pixels_of_a_share_of_the_window()
    {
        Host.Window = new(1366, 768);
        // At the factor 0.8 the sizes are 1092.8 and 614.4, and the fractions are cut off.
        Assert.Equal((1092, 614), (ResolutionManager.LowResolutionWidth, ResolutionManager.LowResolutionHeight));
        ResolutionManager.SetScaleFactor(1, 0.5f);
        // A call with 1 and 0.5 leaves the factor at 0.8, while the next one, with 0.5 twice, is
        // taken.
        Assert.Equal(0.8f, ResolutionManager.xScaleFactor);
        ResolutionManager.SetScaleFactor(0.5f, 0.5f);
        // The window changes after the factor was set, so the size has to be worked out from the
        // present window: half of 1920 by 1080.
        Host.Window = new(1920, 1080);
        Assert.Equal((960, 540), (ResolutionManager.LowResolutionWidth, ResolutionManager.LowResolutionHeight));
    }
}
