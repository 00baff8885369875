/*
 * Fights whole bouts in the arena, step by step, and checks what the keys, the match clock,
 * pauses, cameras and sounds make of them. Fight brings a test into a running bout, while
 * Pair.Start leaves it before the count-down. After that a test sends keys or sets states and
 * health directly, then waits with Until, whose atMost bounds how many steps the answer may take.
 * Player and Rival are the robots in the ring, and Teams holds the state of the bout, its clock
 * and its report. Sixty steps make a second.
 */
namespace Clankdown.Tests;

public sealed class ArenaFightTests : ArenaTest
{
    /// <summary>
    /// Shared by the tests, which change it only through copies made with "with".
    /// </summary>
    static readonly TrialFight Pair = new() { Players = ["bubbles", "kawaii"], Opponents = ["hazmat", "ronin"] };

    [Fact]
    public void The_fight_begins_when_the_count_down_is_over()
    {
        Pair.Start();
        Until(() => Node.Named("countdown_txt") != null);
        Assert.Equal((GameState.Init, false), (Teams.State, Player.state != eCharacterState.Stance));
        // Pressed too early on purpose: the stance checked below shows that no blow was kept for
        // the start.
        Key(FightKeys.Light);
        // Until gives the steps it took, here three to four seconds.
        Assert.InRange(Until(() => Teams.State == GameState.Fight_With_AI), 3 * 60, 4 * 60);
        Assert.Equal((eCharacterState.Stance, true), (Player.state, Node.Named("nguiHUD") != null));
        Key(FightKeys.Light);
        Until(() => Player.state == eCharacterState.LP1, atMost: 6);
    }

    [Fact]
    public void Blows_guards_specials_and_falls_are_heard()
    {
        Fight(Pair);
        HashSet<string> heard = [];
        Key(FightKeys.Heavy);
        Listen(2);
        // Puts the guard up by hand, so that the next blow is sure to meet it.
        Rival.SetState(eCharacterState.UpperBlock, 0);
        Key(FightKeys.Light);
        Listen(1);
        Player.specialMeter.FillToMax();
        Key(FightKeys.Specials[0]);
        Listen(12);
        Assert.All(["swing", "touch", "reaction", "scrape", "successful_block", "bubbles_sp1", "slow_motion", "ground_fall", "translation"],
            word => Assert.Contains(heard, sound => sound.Contains(word)));

        void Listen(int seconds)
        {
            for (int i = 0; i < seconds * 60; i++)
            {
                Run(1);
                // Gathered after each step, so that a short sound is not missed between two looks.
                heard.UnionWith(Sounds.Listen().Select(voice => voice.Name));
            }
        }
    }

    [Fact]
    public void What_is_counted_for_one_fight_begins_anew_with_the_next()
    {
        const int Much = 1000;
        Fight();
        FightAnalysisData counted = Teams.Report;
        counted.Add(Much, counted.ByPlayer(RingMoment.Tagged));
        (counted.Players[0].DamageDone, counted.Players[0].Seconds) = (Much, Much);
        Fight();
        // The report is fetched again, since the earlier reference might still show the numbers
        // set above.
        counted = Teams.Report;
        Assert.Equal((0, 0), (counted.Done(RingMoment.Tagged).Count(), counted.Players[0].DamageDone));
        // The new fight may have run for a while already, so anything up to 500 passes, well clear
        // of the 1000 set before.
        Assert.InRange(counted.Players[0].Seconds, 0, Much / 2);
    }

    /// <summary>Each song is left where one of its parts ends, the first one whatever has happened.</summary>
    [Fact]
    public void The_music_tells_who_is_winning()
    {
        Fight(new TrialFight { Players = ["hazmat"], Opponents = ["hazmat"] });
        // The first two rows have the same health: the opening song is ACTION although the player
        // leads, and only the next one is WIN.
        foreach ((float own, float rivals, string playlist) in ((float, float, string)[])[(1, 0.1f, "ACTION"), (1, 0.1f, "WIN"), (0.1f, 1, "LOSE"), (1, 1, "ACTION")])
        {
            Player.m_objHealthSystem.CurrentHealth = own * Player.m_objHealthSystem.MaxHealth;
            Rival.m_objHealthSystem.CurrentHealth = rivals * Rival.m_objHealthSystem.MaxHealth;
            // A song goes on to the end of its part, so the change may take long, here up to 100
            // seconds.
            Until(() => Sounds.Music.Playlist == playlist, atMost: 6000);
        }
    }

    [Fact]
    public void Keys_fight_use_specials_tag_and_pause()
    {
        Fight(Pair);
        Key(FightKeys.Heavy);
        Until(() => Player.state == eCharacterState.HP1, atMost: 6);
        // A key sent before the robot is ready again would test the queue and not the key.
        Until(() => Player.state == eCharacterState.Stance && Player.bIsReadyToAct);
        Player.specialMeter.FillToMax();
        Key(FightKeys.Specials[0]);
        Until(() => Player.state == eCharacterState.SP1, atMost: 6);
        Until(() => Player.state == eCharacterState.Stance && Player.bIsReadyToAct && Rival.state == eCharacterState.Stance);
        Key(FightKeys.Bench[0]);
        Until(() => Teams.Players.Current == 1, atMost: 6);
        // A tag has a state of its own, so the pause is tried only when the fight is on again.
        Until(() => Teams.State == GameState.Fight_With_AI);
        Key(Engine.Key.Escape);
        Assert.Equal(GameState.GamePaused, Teams.State);
    }

    [Fact]
    public void The_keys_of_the_bench_go_by_what_stands_on_the_screen()
    {
        Fight(Pair with { Players = ["bubbles", "kawaii", "ronin"] });
        // The robot who leaves takes the place of the one who comes. With 0 in the ring the bench
        // is 1, 2; the second key brings 2 and leaves 1, 0; the first brings 1 and leaves 2, 0;
        // the second brings 0 and leaves 2, 1; the second then brings 1.
        foreach ((Key key, int robot) in ((Key, int)[])[(FightKeys.Bench[1], 2), (FightKeys.Bench[0], 1), (FightKeys.Bench[1], 0), (FightKeys.Bench[1], 1)])
        {
            // Lifts the wait between two tags.
            Teams.Players.LockSeconds = 0;
            Until(() => Teams.State == GameState.Fight_With_AI && Player.state == eCharacterState.Stance && Player.bIsReadyToAct);
            Run(60);
            Key(key);
            Until(() => Teams.Players.Current == robot, atMost: 6);
        }
    }

    [Fact]
    public void A_special_pressed_during_a_blow_follows_it()
    {
        Fight(Pair);
        Player.specialMeter.FillToMax();
        Key(FightKeys.Light);
        Until(() => Player.state == eCharacterState.LP1, atMost: 6);
        Key(FightKeys.Specials[0]);
        // The special was pressed once, during the blow, so it must have been remembered until the
        // blow let it begin.
        Until(() => Player.state == eCharacterState.SP1, atMost: 30);
    }

    [Fact]
    public void A_special_that_comes_too_early_keeps_no_guard_up()
    {
        Fight(Pair);
        Player.specialMeter.FillToMax();
        for (int i = 0; i < 20; i++)
            App.Step(new(Keys: [FightKeys.Guard]));
        Assert.Equal(eCharacterState.UpperBlock, Player.state);
        // A rising rival holds the special back, which makes it come too early.
        Rival.SetState(eCharacterState.GetUpBack, 0);
        App.Step(new(Keys: [FightKeys.Guard, FightKeys.Specials[0]]));
        // No key is held any more, so the waiting special must not keep the robot in UpperBlock.
        Until(() => Player.state == eCharacterState.Stance, atMost: 60);
    }

    [Fact]
    public void A_special_pressed_on_the_floor_begins_when_the_robot_stands()
    {
        Fight(Pair);
        Player.specialMeter.FillToMax();
        Player.SetState(eCharacterState.GetUpBack, 0);
        Key(FightKeys.Specials[0]);
        for (int i = 0; i < 40 && Player.state != eCharacterState.SP1; i++)
        {
            // The robot goes from rising straight into the special, with no stance or blow
            // between, although Light is pressed all along.
            Assert.Equal(eCharacterState.GetUpBack, Player.state);
            Key(FightKeys.Light);       // the special's event will ask for it
            Run(2);
        }
        Assert.Equal(eCharacterState.SP1, Player.state);
    }

    [Fact]
    public void A_special_waits_for_a_rival_who_rises()
    {
        Fight(Pair);
        Player.specialMeter.FillToMax();
        Rival.SetState(eCharacterState.GetUpBack, 0);
        Run(30);
        Key(FightKeys.Specials[0]);
        // The special is held back while the rival rises and then begins without a second press.
        Assert.Equal(eCharacterState.Stance, Player.state);
        Until(() => Player.state == eCharacterState.SP1, atMost: 30);
    }

    [Fact]
    public void Whoever_leaves_the_window_finds_the_fight_as_it_was()
    {
        Fight(Pair);
        Key(FightKeys.Light);
        Until(() => Player.state == eCharacterState.LP1);
        App.Pause(true);
        Run(6);
        (GameState state, double time, eCharacterState move) = (Teams.State, Clock.Game.Now, Player.state);
        Run(5 * 60);
        App.Pause(false);
        Run(6);
        Assert.Equal((GameState.GamePaused, time, eCharacterState.LP1), (state, Clock.Game.Now, move));

        // Coming back does not resume the fight; Escape does. The blow that was cut short then
        // still lands.
        Key(Engine.Key.Escape);
        Until(() => Rival.state == eCharacterState.LP1Reaction, atMost: 30);
        Assert.Equal((1f, GameState.Fight_With_AI, false), (Clock.Game.Scale, Teams.State, Sounds.Bus("InGameSFX").Paused));
    }

    [Theory]
    [InlineData(false, false, GameState.GamePaused)]
    [InlineData(true, false, GameState.GamePaused)]
    [InlineData(true, true, GameState.Fight_With_AI)]
    public void No_fight_begins_while_its_player_is_away(bool sawArena, bool returns, GameState begins)
    {
        Pair.Start();
        // The player leaves either during the count-down or before it has appeared.
        if (sawArena)
            Until(() => Node.Named("countdown_txt") != null);
        App.Pause(true);
        Run(30);
        if (returns)
            App.Pause(false);
        // The first state after Init decides: a fight whose player is still away goes straight
        // into the pause.
        Until(() => Teams.State != GameState.Init);
        Assert.Equal(begins, Teams.State);
    }

    [Theory]
    [InlineData(20, GameState.GameOver)]
    [InlineData(0, GameState.Fight_With_AI)]
    public void When_the_match_clock_has_run_out_the_fight_is_lost(int limit, GameState end)
    {
        // With 0 the rule is left out altogether, so the fight has no limit.
        Fight(limit > 0 ? Pair with { Rules = new() { [SpecialRule.TimeLimit] = limit } } : Pair);
        List<FightEnd> told = [];
        QuestTarget.HappenedInRing.Listeners += (fight, news) => told.AddRange(news.At == RingMoment.End ? [fight.End] : []);
        Run((limit - 1) * 60);
        Assert.Equal(GameState.Fight_With_AI, Teams.State);
        // Up to here 19 of the 20 seconds have passed; 72 steps more make 20.2.
        Run(72);
        Assert.Equal(end, Teams.State);
        Run(72);
        Assert.Equal(end == GameState.GameOver, Node.Named("nguiWinScreen") != null);
        // The end is collected in a list, so being told twice would fail as well.
        Assert.Equal(end == GameState.GameOver ? [FightEnd.TimeUp] : [], told);
    }

    [Fact]
    public void A_tag_in_the_last_moment_does_not_prolong_the_fight()
    {
        Fight(Pair with { Rules = new() { [SpecialRule.TimeLimit] = 10 } });
        // Late enough for the time to run out while the robots are changing places.
        Until(() => Teams.Time.Seconds < 0.3f);
        Key(FightKeys.Bench[0]);
        Assert.Equal(GameState.GetIn_GetOut, Teams.State);
        Run(2 * 60);
        Assert.Equal(GameState.GameOver, Teams.State);
    }

    [Fact]
    public void The_last_rival_may_still_fall_when_time_would_be_up()
    {
        Fight(Pair with { Opponents = ["hazmat"], Rules = new() { [SpecialRule.TimeLimit] = 10 } });
        Until(() => Teams.Time.Seconds < 1);
        Rival.m_objHealthSystem.CurrentHealth = 5;
        Key(FightKeys.Light);
        Until(() => Teams.IsOver);
        // The fall begins with less than a second left and still counts as a win, with time
        // remaining on the clock.
        Assert.Equal((FightEnd.Won, true), (Teams.Report.End, Teams.Time.Seconds > 0));
    }

    [Fact]
    public void A_special_that_outlasts_the_match_clock_asks_for_no_taps_behind_the_result()
    {
        Fight(Pair with { Rules = new() { [SpecialRule.TimeLimit] = 10 } });
        Player.specialMeter.FillToMax();
        Until(() => Teams.Time.Seconds < 0.2f);
        Player.Special.Try(eCharacterState.SP1);
        Until(() => Teams.State == GameState.GameOver);
        // Looked at after each step, because a call for taps might be gone again soon.
        for (int i = 0; i < 200; i++)
        {
            Run(1);
            Assert.False(Teams.QuickTime.IsActive);
        }
    }

    [Fact]
    public void Whoever_looks_away_after_the_last_fall_has_not_fought_longer()
    {
        Fight(Pair with { Opponents = ["hazmat"] });
        Rival.m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        // Decided comes before the win screen, and the pause has to fall between the two.
        Until(() => Teams.IsDecided);
        float seconds = Teams.Report.m_fFightTime;
        App.Pause(true);
        App.Pause(false);
        Until(() => Node.Named("nguiWinScreen") != null);
        Assert.Equal(seconds, Teams.Report.m_fFightTime);
    }

    [Theory]
    [InlineData("Player", eCharacterState.SP1)]
    [InlineData("Opponent", eCharacterState.SP2)]
    public void A_special_has_the_camera_to_itself_and_gives_it_back(string side, eCharacterState special)
    {
        Fight(Pair with { Tier = 5 });
        AnimationController robot = side == "Player" ? Player : Rival;
        robot.specialMeter.FillToMax();
        // Started directly and not by key, so that the rival's special can be tested in the same
        // way.
        robot.Special.Try(special);
        Run(12);
        Camera fight = Shown("Game Camera").Own<Camera>();
        Assert.Equal((true, false), (robot.MySpecialCamera!.MySpCam!.Enabled, fight.Enabled));
        Until(() => robot.state == eCharacterState.Stance);
        Assert.Equal((false, true), (robot.MySpecialCamera!.MySpCam!.Enabled, fight.Enabled));
    }

    [Fact]
    public void A_robot_beaten_in_the_middle_of_quick_taps_makes_room_and_the_fight_goes_on()
    {
        Fight(Pair with { Tier = 5 });
        Rival.specialMeter.SpecialPowerPoints = 100;
        Rival.Special.Try(eCharacterState.SP1);
        Until(() => Teams.QuickTime.IsActive);
        // Beaten while the taps are being asked for, so the special is cut off halfway.
        Player.m_objHealthSystem.CurrentHealth = 0;
        Until(() => Teams.Players.Current == 1);
        Until(() => Teams.State == GameState.Fight_With_AI && Player.state == eCharacterState.Stance);
        // What the special had changed must be undone: no taps, normal speed and the fight's own
        // camera.
        Assert.Equal((false, 1f, true), (Teams.QuickTime.IsActive, Clock.Game.Scale, Shown("Game Camera").Own<Camera>().Enabled));
        Key(FightKeys.Light);
        Until(() => Player.state == eCharacterState.LP1, atMost: 12);
    }

    [Fact]
    public void The_fight_s_camera_keeps_both_robots_in_the_picture()
    {
        Fight(Pair);
        Camera camera = Shown("Game Camera").Own<Camera>();
        // A fixed seed gives the same places in each run.
        Random where = new(5);
        for (int i = 0; i < 30; i++)
        {
            // Places lie between -3 and 3 on both axes of the floor: 0 gives -3, 0.5 gives 0. The
            // height stays as it was.
            Player.Node.World = new(where.NextSingle() * 6 - 3, Player.Node.World.Y, where.NextSingle() * 6 - 3);
            Rival.Node.World = new(where.NextSingle() * 6 - 3, Rival.Node.World.Y, where.NextSingle() * 6 - 3);
            // Gives the camera a second and a half to follow the jump.
            Run(90);
            foreach (Node robot in (Node[])[Player.Node, Rival.Node])
                Assert.InRange(camera.ToScreen(robot.World + System.Numerics.Vector3.UnitY).X, -640, 640);
        }
    }
}
