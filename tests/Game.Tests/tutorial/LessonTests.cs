using static Clankdown.Rules.FTUE_CHECKPOINT_STATES;

namespace Clankdown.Tests;

public sealed class LessonTests : FightTest
{
    [Theory]
    [InlineData(CHECKPOINT_STATES_2, SwipeDirection.Tap, eCharacterState.LP1, CHECKPOINT_STATES_3)]
    [InlineData(CHECKPOINT_STATES_2, SwipeDirection.Right, eCharacterState.Stance, CHECKPOINT_STATES_2)]
    [InlineData(CHECKPOINT_STATES_3, SwipeDirection.Right, eCharacterState.HP1, CHECKPOINT_STATES_2A)]
    [InlineData(CHECKPOINT_STATES_2A, SwipeDirection.Tap, eCharacterState.LP1, CHECKPOINT_STATES_2A)]
    [InlineData(CHECKPOINT_STATES_3A, SwipeDirection.Tap, eCharacterState.Stance, CHECKPOINT_STATES_3A)]
    [InlineData(CHECKPOINT_STATES_5, SwipeDirection.LongTap, eCharacterState.UpperBlock, CHECKPOINT_STATES_5)]
    [InlineData(CHECKPOINT_STATES_6A, SwipeDirection.LongTap, eCharacterState.Stance, CHECKPOINT_STATES_6A)]
    [InlineData(CHECKPOINT_STATES_6A, SwipeDirection.Right, eCharacterState.HP1, CHECKPOINT_STATES_6A)]
    public void A_lesson_lets_through_what_it_teaches(FTUE_CHECKPOINT_STATES lesson, SwipeDirection code, eCharacterState move, FTUE_CHECKPOINT_STATES next)
    {
        Learn(lesson);
        Teams.Input.AddInputToBuffer(code);
        Run(3);
        Assert.Equal((move, next), (Player.state, FtueController.Instance.m_FtueCheckPointStates));
    }

    /// <param name="pause">Steps between the taps.</param>
    [Theory]
    [InlineData(2)]
    [InlineData(10)]
    [InlineData(22)]
    [InlineData(30)]
    [InlineData(45)]
    public void Three_taps_quick_or_slow_and_the_shown_swipe_end_the_light_lesson(int pause)
    {
        Learn(CHECKPOINT_STATES_2A);
        for (int i = 0; i < 3; i++)
        {
            Tap();
            Run(pause);
        }
        Until(() => Teams.Input.State == InputState.Event);
        Assert.Equal(SwipeDirection.Right, Teams.QuickTime.CurrentCode);
        Teams.Input.AddInputToBuffer(SwipeDirection.Right);
        Until(() => Player.state == eCharacterState.LP4, atMost: 2);
        Assert.Equal((CHECKPOINT_STATES_3A, false), (FtueController.Instance.m_FtueCheckPointStates, FtueController.Instance.IsReadyToAct));
    }

    /// <summary>Each drag begins like a click.</summary>
    [Theory]
    [InlineData(20)]
    [InlineData(70)]
    public void Three_drags_with_the_mouse_end_the_heavy_lesson(int pause)
    {
        Learn(CHECKPOINT_STATES_3A);
        for (int i = 0; i < 3; i++)
        {
            for (int step = 0; step < 8; step++)
            {
                Hands = new(new(20 * step, 0), Left: true);
                Run(1);
            }
            Hands = default;
            Run(pause);
        }
        Until(() => FtueController.Instance.m_FtueCheckPointStates != CHECKPOINT_STATES_3A, atMost: 90);
    }

    [Fact]
    public void Who_thinks_for_long_in_the_middle_of_a_combo_begins_it_again_with_the_next_tap()
    {
        Learn(CHECKPOINT_STATES_2A);
        Tap();
        Run(240);
        Tap();
        Run(3);
        Assert.Equal(eCharacterState.LP1, Player.state);
    }

    [Fact]
    public void A_learner_who_drags_the_wrong_way_may_try_again()
    {
        Learn(CHECKPOINT_STATES_2A);
        for (int i = 0; i < 3; i++)
        {
            Tap();
            Run(10);
        }
        Until(() => Teams.Input.State == InputState.Event);
        Teams.Input.AddInputToBuffer(SwipeDirection.Left);
        Run(30);
        Teams.Input.AddInputToBuffer(SwipeDirection.Right);
        Until(() => Player.state == eCharacterState.LP4, atMost: 2);
    }

    /// <summary>The rival has its guard up as the lesson begins, and would guard again at once.</summary>
    [Theory]
    [InlineData(CHECKPOINT_STATES_2A, 2)]
    [InlineData(CHECKPOINT_STATES_2A, 45)]
    [InlineData(CHECKPOINT_STATES_3A, 20)]
    [InlineData(CHECKPOINT_STATES_3A, 70)]
    public void Nobody_disturbs_a_combo_that_is_being_learned(FTUE_CHECKPOINT_STATES lesson, int pause)
    {
        Learn(lesson);
        NewAIController mind = Rival.m_objAIComponent!;
        mind.SetDiffculty(1);
        foreach (float[] choices in OddsOf(mind, Situation.Free, Situation.Attacked, Situation.Guarded))
        {
            Array.Clear(choices);
            choices[(int)eMajorChoice.Block] = 100;
        }
        mind.Enabled = true;
        Rival.SetState(eCharacterState.UpperBlock, 0.05f);
        Run(30);
        for (int i = 0; i < 3; i++)
        {
            Teams.Input.AddInputToBuffer(lesson == CHECKPOINT_STATES_2A ? SwipeDirection.Tap : SwipeDirection.Right);
            Run(pause);
        }
        Until(() => FtueController.Instance.m_FtueCheckPointStates == CHECKPOINT_STATES_4 || Teams.Input.State == InputState.Event);
        Assert.NotEqual(eCharacterState.UpperBlock, Rival.state);
        if (lesson == CHECKPOINT_STATES_2A)
            Teams.Input.AddInputToBuffer(SwipeDirection.Right);
        Until(() => Player.state is eCharacterState.LP4 or eCharacterState.HP3);
        Rival.SetState(eCharacterState.Stance, 0.05f);              // free to act before the last blow lands
        Until(() => Rival.state is not (eCharacterState.Stance or eCharacterState.DashForward) || Player.state == eCharacterState.Stance);
        Assert.NotEqual(eCharacterState.UpperBlock, Rival.state);
    }

    /// <summary>Until an arrow goes that nobody answers, the ring is slow and no blow counts.</summary>
    [Fact]
    public void Only_the_lesson_about_the_combo_waits_long_at_its_arrow()
    {
        Assert.True(Wait(CHECKPOINT_STATES_2A) > 2 * Wait(CHECKPOINT_STATES_10));

        int Wait(FTUE_CHECKPOINT_STATES lesson)
        {
            Learn(lesson);
            for (int i = 0; i < 3; i++)
            {
                Tap();
                Run(10);
            }
            Until(() => Teams.Input.State == InputState.Event);
            return Until(() => Teams.Input.State != InputState.Event);
        }
    }

    [Fact]
    public void A_wrong_drag_costs_a_lesson_of_taps_nothing()
    {
        Learn(CHECKPOINT_STATES_2A);
        Teams.Input.AddInputToBuffer(SwipeDirection.Right);
        Run(3);
        Tap();
        Run(3);
        Assert.Equal(eCharacterState.LP1, Player.state);
    }

    /// <summary>Who lets the arrows of a special pass is told so and taught it again, once.</summary>
    [Theory]
    [InlineData(eCharacterState.SP1, CHECKPOINT_STATES_8, CHECKPOINT_STATES_6A, "ui_lesson_missed_clicks")]
    [InlineData(eCharacterState.SP2, CHECKPOINT_STATES_10, CHECKPOINT_STATES_8, "ui_lesson_missed_arrow")]
    public void A_special_is_learned_with_its_event(eCharacterState special, FTUE_CHECKPOINT_STATES next, FTUE_CHECKPOINT_STATES again, string words)
    {
        Learn(next);
        Node board = Engine.Content.MakePart($"screens/{nameof(FtueIngame)}");
        board.Add<FtueIngame>();
        FtueController.Instance.SetInGameController(null);
        Perform(answers: false);
        Assert.Equal(again, FtueController.Instance.m_FtueCheckPointStates);
        Assert.Equal(Texts.Of(words), board["Top/Task"].Find<Label>("Text").Text);
        FtueController.Instance.m_FtueCheckPointStates = next;
        Perform(answers: false);
        Assert.Equal(next, FtueController.Instance.m_FtueCheckPointStates);

        Learn(next);
        Perform(answers: true);
        Assert.Equal(next, FtueController.Instance.m_FtueCheckPointStates);

        void Perform(bool answers)
        {
            Player.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
            Player.specialMeter.FillToMax();
            Player.PerformSpecialMove(special);
            Player.specialMeter.SpecialPowerPoints = 0;            // otherwise the next lesson about the meter would be skipped
            Until(() => Teams.Input.State == InputState.Event);
            if (answers)
                Teams.Input.AddInputToBuffer(Teams.QuickTime.CurrentCode);
            Assert.True(Until(() => Teams.Input.State != InputState.Event) > 4 * 60);     // time to find out what it asks for
            Until(() => Player.state == eCharacterState.Stance);
            Until(() => Rival.state == eCharacterState.Stance);
        }
    }

    [Theory]
    [InlineData(CHECKPOINT_STATES_6A, 0, CHECKPOINT_STATES_6A)]
    [InlineData(CHECKPOINT_STATES_6A, 3, CHECKPOINT_STATES_7)]
    [InlineData(CHECKPOINT_STATES_8, 1, CHECKPOINT_STATES_8)]
    [InlineData(CHECKPOINT_STATES_8, 2, CHECKPOINT_STATES_9)]
    [InlineData(CHECKPOINT_STATES_10, 3, CHECKPOINT_STATES_11)]
    public void Lesson_about_filling_the_meter_is_skipped_if_it_is_full(FTUE_CHECKPOINT_STATES lesson, int sections, FTUE_CHECKPOINT_STATES shown)
    {
        Learn(lesson);
        Player.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
        Player.specialMeter.SpecialPowerPoints = sections * (int)SpecialPowerMeter.SP_LEVEL.LEVEL_1;
        RingLesson.Begin();
        Assert.Equal(shown, Course.Now.State);
    }

    [Fact]
    public void A_blow_on_the_held_guard_ends_the_guard_lesson()
    {
        Learn(CHECKPOINT_STATES_5);
        Hands = new(Keys: [FightKeys.Guard]);
        Until(() => Player.state == eCharacterState.UpperBlock);
        Rival.SetState(eCharacterState.LP1, 0.05f);
        Until(() => FtueController.Instance.m_FtueCheckPointStates == CHECKPOINT_STATES_6, atMost: 90);
    }

    [Fact]
    public void A_guard_is_up_while_it_is_held()
    {
        Learn(CHECKPOINT_STATES_5);
        for (int i = 0; i < 3; i++)
        {
            Hands = new(Keys: [FightKeys.Guard]);
            Until(() => Player.state == eCharacterState.UpperBlock);
            Hands = default;
            Until(() => Player.state == eCharacterState.Stance, atMost: 30);
        }
    }

    /// <summary>Whoever is to guard a blow does not wait for one, with the guard up or down.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void While_the_guard_lesson_waits_blow_follows_blow(bool guards)
    {
        const int Timeout = 5 * 60;
        Learn(CHECKPOINT_STATES_5);
        NewAIController mind = Rival.m_objAIComponent!;
        mind.SetDiffculty(1);
        mind.Enabled = true;
        for (int i = 0; i < 10; i++)
        {
            if (guards)
                Hands = new(Keys: [FightKeys.Guard]);
            Until(() => Player.state.IsHitReaction() || Player.state == eCharacterState.UpperBlockReaction, Timeout);
            Hands = default;
            Until(() => Player.state == eCharacterState.Stance);
            (FtueController.Instance.m_FtueCheckPointStates, FtueController.Instance.IsReadyToAct) = (CHECKPOINT_STATES_5, true);
        }
    }

    void Learn(FTUE_CHECKPOINT_STATES lesson)
    {
        Fight();
        ChosenFight.Now.IsFirst = true;
        FtueController.Instance.m_FtueCheckPoint = FTUE_CHECKPOINT.CHECKPOINT_0;
        FtueController.Instance.m_FtueCheckPointStates = lesson;
        FtueController.Instance.IsReadyToAct = true;
    }
}
