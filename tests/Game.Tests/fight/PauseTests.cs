/*
 * Tests the pause of a running fight: what it freezes, what it must not lose and what leaving
 * through it does. The ways through the menu are written as words, which Do turns one after
 * another into the Escape key, a pause of the app itself or a press on the button of that name.
 * Between these steps the tests compare the state of the fight, its clock, its meters and its
 * sound with what they were. Do has to come after Fight, since it acts on the fight that is
 * running.
 */
namespace Clankdown.Tests;

public sealed class PauseTests : ArenaTest
{
    static Bus Effects => Sounds.Bus(InGameController.EffectsBus);
    static PauseScreen Menu => App.Current.Top.Find<PauseScreen>("nguiPauseMenuScreen");

    /// <summary>By the button or by Escape; and back from a page before the fight goes on.</summary>
    [Theory]
    [InlineData("PauseButton 1_Resume")]
    [InlineData("Escape Escape")]
    [InlineData("Away 1_Resume")]
    [InlineData("Escape 3_Setting Close")]
    [InlineData("Escape 3_Setting BackButton1 1_Resume")]
    [InlineData("PauseButton 2_Quest Escape Escape")]
    [InlineData("PauseButton 4_Help BackButton2 Escape")]
    [InlineData("PauseButton 5_Quit Stay 1_Resume")]
    [InlineData("Escape 5_Quit Escape Escape")]
    public void The_fight_stands_still_until_the_player_goes_on(string way)
    {
        Fight();
        string[] steps = way.Split(' ');
        // Each step but the last must leave the fight paused, so moving between pages is checked
        // too. In "Escape 3_Setting Close" the first two steps are checked as paused, and Close
        // alone has to set the fight going.
        foreach (string step in steps[..^1])
        {
            Do(step);
            Assert.Equal((GameState.GamePaused, 0, true, true), (Teams.State, Clock.Game.Scale, Effects.Paused, Sounds.Music.Paused));
        }
        Do(steps[^1]);
        Assert.Equal((GameState.Fight_With_AI, 1, false, false), (Teams.State, Clock.Game.Scale, Effects.Paused, Sounds.Music.Paused));
        Assert.True(IsShown("nguiHUD"));
        // State and clock could be right while input is still held back, so a light punch has to
        // reach the rival within 60 steps.
        Key(FightKeys.Light);
        Until(() => Rival.state == eCharacterState.LP1Reaction, atMost: 60);
    }

    [Fact]
    public void What_happens_in_the_step_of_the_pause_is_not_lost()
    {
        Fight(new TrialFight { Players = ["bubbles"] });     // whose meter begins empty
        // LastBlow fills the meter in the step in which Escape is let go, so the sound of it and
        // the pause fall together. The voice has to be listed even though the game is already
        // paused.
        new Node("ring", App.Top).Add<LastBlow>();
        Do("Escape");
        Assert.Equal(GameState.GamePaused, Teams.State);
        Assert.Contains(Sounds.Listen(), voice => voice.Name.EndsWith("sp1_active", StringComparison.Ordinal));
    }

    [Fact]
    public void A_meter_that_fills_waits_too()
    {
        Fight();
        Player.specialMeter.IncrementSPPToMax();
        // Ten steps let the filling begin. The sixty paused steps may not add a point, and sixty
        // more after the pause have to bring the meter to its maximum.
        Run(10);
        Do("Escape");
        float points = Player.specialMeter.SpecialPowerPoints;
        Run(60);
        Assert.Equal(points, Player.specialMeter.SpecialPowerPoints);
        Do("Escape");
        Run(60);
        Assert.Equal(Player.specialMeter.max_spp, Player.specialMeter.SpecialPowerPoints);
    }

    /// <summary>The player has let go of the guard. The rival has not: a pause must not open a way through it.</summary>
    [Fact]
    public void After_the_pause_only_the_players_guard_is_down()
    {
        Fight();
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct);
        Player.SetState(eCharacterState.UpperBlock, 0);
        Rival.SetState(eCharacterState.UpperBlock, 0);
        Do("Escape");
        // The pause itself changes neither guard. The player's falls only once the fight goes on,
        // which the wait for Stance below checks.
        Assert.Equal((eCharacterState.UpperBlock, eCharacterState.UpperBlock), (Player.state, Rival.state));
        Run(60);
        Do("Escape");
        Until(() => Player.state == eCharacterState.Stance, atMost: 20);
        Assert.Equal(eCharacterState.UpperBlock, Rival.state);
    }

    [Fact]
    public void A_tag_does_not_hold_the_fight_up_after_the_pause()
    {
        Fight();
        // No step is run between the swap and the pause, so the pause meets the tag at its very
        // beginning.
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Do("Escape");
        Do("Escape");
        Assert.Equal((GameState.Fight_With_AI, 1), (Teams.State, Clock.Game.Scale));
    }

    [Fact]
    public void A_quick_time_event_is_asked_for_again_after_the_pause()
    {
        Fight();
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP1);
        Until(() => IsShown("QTESpecialTap"));
        Node arrow = App.Top["QTESpecialTap"];
        Do("Escape");
        // Active is not asked here, because the arrow may be hidden by scale alone. After the
        // pause it has to be both active and seen.
        Assert.False(IsSeen(arrow));
        Do("Escape");
        Assert.True(arrow.Active && IsSeen(arrow));

        // Walks up to the root, whose parent is null: one ancestor with an X scale of zero is
        // enough to hide the node.
        static bool IsSeen(Node node) => node.Scale.X > 0 && (node.Parent == null || IsSeen(node.Parent));
    }

    [Theory]
    [InlineData("Close")]
    [InlineData("BackButton1 1_Resume")]
    [InlineData("BackButton1 5_Quit Leave")]
    [InlineData("the window")]
    public void Volumes_are_kept_whichever_way_the_menu_is_left(string way)
    {
        Fight();
        Do("Escape");
        Do("3_Setting");
        Menu.Node.Find<Slider>("SliderMusic").Value = 0.25f;
        Menu.Node.Find<Slider>("SliderSfx").Value = 0.5f;
        Menu.Node.Find<Toggle>("Damage").IsOn = false;
        // These words are not split into steps. The menu's node is destroyed without a button
        // being pressed, and the settings have to be saved even then.
        if (way == "the window")
            Menu.Node.Destroy();
        else
            foreach (string step in way.Split(' '))
                Do(step);
        Run(2);

        // A new object has to show the values just set, so the check does not rest on what the
        // menu still holds.
        SettingData saved = new();
        Assert.Equal((0.25f, 0.5f, false), (saved.MusicVolume, saved.EffectsVolume, saved.ShowsDamage));
        // The slider for effects reaches two buses: its 0.5 is expected on "GameSFX" and on the
        // bus of the fight's effects.
        Assert.Equal((0.25f, 0.5f, 0.5f), (Sounds.Music.Volume, Sounds.Bus("GameSFX").Volume, Effects.Volume));
    }

    [Theory]
    [InlineData(nameof(CareerFight))]
    [InlineData(nameof(ExhibitionFight))]
    [InlineData(nameof(ChallengeFight))]
    public void Leaving_leads_to_the_menu_and_pays_nothing(string kind)
    {
        Fight();
        // The kind is put in after the fight has begun, so all three cases start alike and differ
        // only in what leaving has to deal with.
        Teams.Report.Chosen = SampleFights.Make(kind);
        (int told, int coins) = (0, Saved.Wallet.DigiPoint);
        // Counts the news of the end alone; the 1 expected below means that it was told once,
        // neither missed nor repeated.
        QuestTarget.HappenedInRing.Listeners += (_, news) => told += news.At == RingMoment.End ? 1 : 0;
        Do("Escape");
        Do("5_Quit");
        Do("Leave");
        Assert.Equal(coins, Saved.Wallet.DigiPoint);
        Assert.Equal((nameof(eArena.GameMenu), FightEnd.Left, 1), (SceneChange.Scene, Fights.Last!.End, told));
        Run(5);
        Assert.Equal("Loading", App.Scene);
        Assert.Equal((false, false), (Effects.Paused, Sounds.Music.Paused));
    }

    [Fact]
    public void After_leaving_the_rest_of_what_the_pause_stopped_is_not_heard()
    {
        Fight();
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP1);
        Until(() => Sounds.Listen().Any(voice => voice.Name.Contains("_sp1", StringComparison.Ordinal)));
        Do("Escape");
        // Taken before leaving, while the voices are still paused. Voices that start later are not
        // in this list, so the next scene may be heard without failing the test.
        Voice[] stopped = [.. Sounds.Listen().Where(voice => voice.Paused)];
        Do("5_Quit");
        Do("Leave");
        Until(() => App.Scene == "Loading");
        Assert.Empty(Sounds.Listen().Intersect(stopped));
    }

    [Fact]
    public void Tasks_of_the_tier_are_listed_with_their_state()
    {
        Fight();
        int works = Career.Playing.Works;
        // The open task asks for 5 hits and is given a count of 2 below, which makes the "2/5" in
        // its row. The completed one shows its mark in place of the bar.
        Quest done = OneTask.Make("Tag,,5", works), open = OneTask.Make("Hit,LP,5", works, id: 2);
        done.State = Quest.QuestState.QuestCompleted;
        open.Counts = [2];
        OneTask.LookAt(new QuestSet(works, id: 1) { QuestList = { done, open } });
        Do("Escape");
        Do("2_Quest");
        Node list = Menu.Node["QuestGrid"];
        Assert.Equal([(true, false), (false, true)], list.Children.Select(item => (item["completed"].On, item["quest_progress_bar"].On)));
        Assert.Equal("2/5", list.Children[1].Find<Label>("progress_text").Text);

        // Escape leads from the page back to the menu. Opening the page again has to build the
        // list anew, or the rows of the former set would remain.
        Do("Escape");
        QuestSystem.OnGoingSet = null;
        Do("2_Quest");
        Assert.Empty(list.Children);
        Assert.True(IsShown("no_quest_text"));
    }

    void Do(string step)
    {
        if (step == "Escape")
            Key(Engine.Key.Escape);
        else if (step == "Away")
            LookAway();
        else
            Press(step);
    }

    void LookAway()
    {
        App.Pause(true);
        // One step is run so that the pause can take effect before the next word of the way is
        // carried out.
        Run(1);
    }

    /// <summary>
    /// Waits for the release of Escape rather than acting at once, so that the meter fills neither
    /// before nor after the step under test.
    /// </summary>
    sealed class LastBlow : Component
    {
        protected override void OnStep()
        {
            if (App.Current.Input.Released(Engine.Key.Escape))
                Player.specialMeter.FillToMax();
        }
    }
}
