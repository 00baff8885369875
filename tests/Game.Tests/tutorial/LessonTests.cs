/*
 * Plays the lessons of the first fight and checks what each one lets through, says and leads to.
 * Learn starts a fresh lesson fight and jumps straight to the lesson under test; Course.Now.Lesson
 * then tells whether it has been passed. Input comes in two ways: a swipe code put straight into
 * the buffer, or Hands, which also tests how keys and mouse are understood. Time is counted in
 * steps, 60 to the second, and Until gives back how many steps it took.
 */
namespace Clankdown.Tests;

public sealed class LessonTests : FightTest
{
    /// <summary>
    /// Looked up at each use, because every call of Learn starts another fight.
    /// </summary>
    static FirstFight Lessons => FirstFight.InScene!;

    /// <summary>What the lesson says at the top.</summary>
    static string Words => FtueIngame.InScene!.Node["Top/Task"].Find<Label>("Text").Text;

    [Theory]
    [InlineData(Lesson.LightBlow, SwipeDirection.Tap, eCharacterState.LP1, Lesson.HeavyBlow)]
    [InlineData(Lesson.LightBlow, SwipeDirection.Right, eCharacterState.Stance, Lesson.LightBlow)]
    [InlineData(Lesson.HeavyBlow, SwipeDirection.Right, eCharacterState.HP1, Lesson.LightCombo)]
    [InlineData(Lesson.LightCombo, SwipeDirection.Tap, eCharacterState.LP1, Lesson.LightCombo)]
    [InlineData(Lesson.HeavyCombo, SwipeDirection.Tap, eCharacterState.Stance, Lesson.HeavyCombo)]
    [InlineData(Lesson.FillFirst, SwipeDirection.Right, eCharacterState.HP1, Lesson.FillFirst)]
    public void A_lesson_lets_through_what_it_teaches(Lesson lesson, SwipeDirection code, eCharacterState move, Lesson next)
    {
        // One input is enough for the lessons about a single blow. In a combo or while filling the
        // meter the blow is struck but the lesson stays, and a swipe that the lesson does not
        // teach leaves the robot in its stance.
        Learn(lesson);
        Teams.Input.AddInputToBuffer(code);
        Run(3);
        Assert.Equal((move, next), (Player.state, Course.Now.Lesson));
    }

    [Theory]
    [InlineData(Lesson.GuardBlow, eCharacterState.UpperBlock)]
    [InlineData(Lesson.FillFirst, eCharacterState.Stance)]
    public void A_guard_goes_up_only_in_its_own_lesson(Lesson lesson, eCharacterState state)
    {
        // Even where the guard is taught, raising it does not pass the lesson: that takes a blow
        // on it.
        Learn(lesson);
        Hands = new(Keys: [FightKeys.Guard]);
        Run(3);
        Assert.Equal((state, lesson), (Player.state, Course.Now.Lesson));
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
        Learn(Lesson.LightCombo);
        for (int i = 0; i < 3; i++)
        {
            Tap();
            Run(pause);
        }
        // The third tap brings up the arrow. Its answer has to become the last blow, LP4, within
        // two steps.
        Until(() => Teams.QuickTime.IsRunning);
        Assert.Equal(SwipeDirection.Right, Teams.QuickTime.CurrentCode);
        Teams.Input.AddInputToBuffer(SwipeDirection.Right);
        Until(() => Player.state == eCharacterState.LP4, atMost: 2);
        // The course moves on while the last blow is still under way, so the player is not yet
        // free to act in the next lesson.
        Assert.Equal((Lesson.HeavyCombo, false), (Course.Now.Lesson, Lessons.IsReadyToAct));
    }

    /// <summary>Each drag begins like a click.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Three_drags_with_the_mouse_end_the_heavy_lesson(bool isSlow)
    {
        Learn(Lesson.HeavyCombo);
        // The slow case waits two steps less than the time the buffer allows after HP2, and so
        // tests the late edge of the combo. The quick case waits a third of a second.
        int pause = isSlow ? (int)(SwipeInputBuffer.SecondsAfter(eCharacterState.HP2) * 60) - 2 : 20;
        for (int i = 0; i < 3; i++)
        {
            for (int step = 0; step < 8; step++)
            {
                // The pointer goes from 0 to 140 in eight steps. In the first it has not moved,
                // which looks like a click and must not count as a light blow.
                Hands = new(new(20 * step, 0), Left: true);
                Run(1);
            }
            Hands = default;
            Run(pause);
        }
        Until(() => Course.Now.Lesson != Lesson.HeavyCombo, atMost: 90);
    }

    [Fact]
    public void Who_thinks_for_long_in_the_middle_of_a_combo_begins_it_again_with_the_next_tap()
    {
        Learn(Lesson.LightCombo);
        Tap();
        // Four seconds are longer than the combo stays open, so the tap that follows is a first
        // blow, LP1, and not the second.
        Run(240);
        Tap();
        Run(3);
        Assert.Equal(eCharacterState.LP1, Player.state);
    }

    [Fact]
    public void A_learner_who_drags_the_wrong_way_may_try_again()
    {
        Learn(Lesson.LightCombo);
        for (int i = 0; i < 3; i++)
        {
            Tap();
            Run(10);
        }
        Until(() => Teams.QuickTime.IsRunning);
        // The wrong direction must not use up the arrow: half a second later the right one still
        // has to bring LP4.
        Teams.Input.AddInputToBuffer(SwipeDirection.Left);
        Run(30);
        Teams.Input.AddInputToBuffer(SwipeDirection.Right);
        Until(() => Player.state == eCharacterState.LP4, atMost: 2);
    }

    [Fact]
    public void What_was_wrong_is_forgotten_when_the_combo_succeeds()
    {
        Learn(Lesson.HeavyCombo);
        // Learn only sets the lesson. It has to be begun as well for its words to appear.
        Lessons.BeginLesson();
        // A single swipe that is not followed up makes the lesson ask for more speed.
        Teams.Input.AddInputToBuffer(SwipeDirection.Right);
        Until(() => Words == Texts.Of("ui_lesson_faster"), atMost: 300);
        for (int i = 0; i < 3; i++)
        {
            Teams.Input.AddInputToBuffer(SwipeDirection.Right);
            Run(20);
        }
        Until(() => Course.Now.Lesson != Lesson.HeavyCombo, atMost: 90);
        // The words must be those of the next lesson. A hint left over from the failed try would
        // still stand here.
        Assert.Equal(Texts.Of("CHECKPOINT_0_3A"), Words);
    }

    /// <summary>The rival has its guard up as the lesson begins, and would guard again at once.</summary>
    [Theory]
    [InlineData(Lesson.LightCombo, 2)]
    [InlineData(Lesson.LightCombo, 45)]
    [InlineData(Lesson.HeavyCombo, 20)]
    [InlineData(Lesson.HeavyCombo, 70)]
    public void Nobody_disturbs_a_combo_that_is_being_learned(Lesson lesson, int pause)
    {
        Learn(lesson);
        // A mind that covers up whenever it can, and a guard that is already raised, are the worst
        // case for the learner: the lesson itself has to hold the rival back.
        NewAIController mind = Rival.m_objAIComponent = new PracticeMind(Rival);
        mind.settings.CoverUp = (100, 100);
        Rival.SetState(eCharacterState.UpperBlock, 0.05f);
        Run(30);
        for (int i = 0; i < 3; i++)
        {
            Teams.Input.AddInputToBuffer(lesson == Lesson.LightCombo ? SwipeDirection.Tap : SwipeDirection.Right);
            Run(pause);
        }
        // The combos end differently: three heavy blows lead straight on to MeetBench, while three
        // light ones stop at the arrow, which has to be answered below.
        Until(() => Course.Now.Lesson == Lesson.MeetBench || Teams.QuickTime.IsRunning);
        Assert.NotEqual(eCharacterState.UpperBlock, Rival.state);
        if (lesson == Lesson.LightCombo)
            Teams.Input.AddInputToBuffer(SwipeDirection.Right);
        Until(() => Player.state is eCharacterState.LP4 or eCharacterState.HP3);
        Rival.SetState(eCharacterState.Stance, 0.05f);              // free to act before the last blow lands
        // Waits until the rival does something other than stand or come closer, or until the
        // player's combo is over. Whatever it does by then, it must not be a guard.
        Until(() => Rival.state is not (eCharacterState.Stance or eCharacterState.DashForward) || Player.state == eCharacterState.Stance);
        Assert.NotEqual(eCharacterState.UpperBlock, Rival.state);
    }

    /// <summary>Until an arrow goes that nobody answers, the ring is slow and no blow counts.</summary>
    [Fact]
    public void Only_the_lesson_about_the_combo_waits_long_at_its_arrow()
    {
        // Compares two waits in steps, so the rule holds whatever the exact length of either is.
        Assert.True(Wait(Lesson.LightCombo) > 2 * Wait(Lesson.FillThird));

        int Wait(Lesson lesson)
        {
            Learn(lesson);
            for (int i = 0; i < 3; i++)
            {
                Tap();
                Run(10);
            }
            Until(() => Teams.QuickTime.IsRunning);
            // The arrow is left unanswered, so this counts the steps until it goes away by itself.
            return Until(() => !Teams.QuickTime.IsRunning);
        }
    }

    /// <summary>The key of the heavy attack, which is a drag, too, does not follow the arrow.</summary>
    [Theory]
    [InlineData(true, "ui_lesson_arrow_key")]
    [InlineData(false, "ui_lesson_arrow")]
    public void At_the_arrow_the_lesson_names_what_the_player_uses(bool usesKeys, string words)
    {
        Learn(Lesson.LightCombo);
        Lessons.BeginLesson();
        for (int i = 0; i < 3; i++)
            Strike();
        Until(() => Teams.QuickTime.IsRunning);
        Run(30);
        // The same key or click again cannot answer the arrow. The lesson then explains the arrow
        // in terms of the device that was just used.
        Strike();
        Until(() => Words == Texts.Of(words), atMost: 60);

        void Strike()
        {
            Hands = usesKeys ? new(Keys: [FightKeys.Light]) : new(Left: true);
            Run(2);
            Hands = default;
            Run(10);
        }
    }

    [Fact]
    public void A_wrong_drag_costs_a_lesson_of_taps_nothing()
    {
        Learn(Lesson.LightCombo);
        // A swipe is not part of this combo. The tap after it must still start with LP1, with no
        // penalty or delay.
        Teams.Input.AddInputToBuffer(SwipeDirection.Right);
        Run(3);
        Tap();
        Run(3);
        Assert.Equal(eCharacterState.LP1, Player.state);
    }

    /// <summary>Who lets the arrows of a special pass is told so and taught it again, once.</summary>
    [Theory]
    [InlineData(eCharacterState.SP1, Lesson.FirstSpecial, Lesson.FillSecond, Lesson.FillFirst, "ui_lesson_missed_clicks")]
    [InlineData(eCharacterState.SP2, Lesson.SecondSpecial, Lesson.FillThird, Lesson.FillSecond, "ui_lesson_missed_arrow")]
    public void A_special_is_learned_with_its_event(eCharacterState special, Lesson lesson, Lesson next, Lesson again, string words)
    {
        Learn(lesson);
        Perform(answers: false);
        // The first miss leads back to the lesson that fills the meter for this special.
        Assert.Equal(again, Course.Now.Lesson);
        Assert.Equal(Texts.Of(words), Words);
        // Goes back to the special by hand rather than by filling the meter. The second miss has
        // to lead onward, or a player who never answers would be caught in a circle.
        Course.Now.Lesson = lesson;
        Perform(answers: false);
        Assert.Equal(next, Course.Now.Lesson);

        // A new fight, so the misses above are forgotten and a correct answer is seen to pass at
        // the first try.
        Learn(lesson);
        Perform(answers: true);
        Assert.Equal(next, Course.Now.Lesson);

        void Perform(bool answers)
        {
            // The limit has to be raised before filling, since FillToMax fills only as far as the
            // limit.
            Player.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
            Player.specialMeter.FillToMax();
            Player.Special.Try(special);
            Player.specialMeter.SpecialPowerPoints = 0;            // otherwise the next lesson about the meter would be skipped
            Until(() => Teams.QuickTime.IsRunning);
            if (answers)
                Teams.Input.AddInputToBuffer(Teams.QuickTime.CurrentCode);
            // More than 240 steps, with an answer or without, since a first answer does not end
            // the event.
            Assert.True(Until(() => !Teams.QuickTime.IsRunning) > 4 * 60);     // time to find out what it asks for
            // Both robots have to be back in their stance, so that the next Perform does not start
            // in the middle of a move.
            Until(() => Player.state == eCharacterState.Stance);
            Until(() => Rival.state == eCharacterState.Stance);
        }
    }

    [Theory]
    [InlineData(Lesson.FillFirst, 0, Lesson.FillFirst)]
    [InlineData(Lesson.FillFirst, 3, Lesson.FirstSpecial)]
    [InlineData(Lesson.FillSecond, 1, Lesson.FillSecond)]
    [InlineData(Lesson.FillSecond, 2, Lesson.SecondSpecial)]
    [InlineData(Lesson.FillThird, 3, Lesson.ThirdSpecial)]
    public void Lesson_about_filling_the_meter_is_skipped_if_it_is_full(Lesson lesson, int sections, Lesson shown)
    {
        Learn(lesson);
        Player.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
        // Points are counted in sections of LEVEL_1, so two sections are twice that value. That is
        // enough to skip FillSecond, while one is not.
        Player.specialMeter.SpecialPowerPoints = sections * (int)SpecialPowerMeter.SP_LEVEL.LEVEL_1;
        // The check for a full meter is made as the lesson begins, so the points have to be set
        // before this call.
        Lessons.BeginLesson();
        Assert.Equal(shown, Course.Now.Lesson);
    }

    /// <summary>The player learns all three, and fills them with blows.</summary>
    [Fact]
    public void All_specials_are_open_and_the_bench_does_not_fill_them()
    {
        Fights.Chosen = new PlainFight().AsLesson();
        Fight("bubbles bubbles");
        // Three seconds in which the meter of the waiting robot could have risen by itself.
        Run(3 * 60);
        SpecialPowerMeter bench = Teams.Players.Robots[1].specialMeter;
        Assert.Equal(0, bench.SpecialPowerPoints);
        // No limit is set here, unlike in the other tests: three full sections show that the
        // lesson fight has opened all the specials itself.
        bench.FillToMax();
        Assert.Equal(3, bench.FullSections);
    }

    [Fact]
    public void The_special_of_the_last_lesson_beats_the_rival()
    {
        Learn(Lesson.ThirdSpecial);
        Player.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP3);
        // No steps are run in between: the rival is beaten as soon as the special starts.
        Assert.False(Rival.IsAlive);
    }

    [Fact]
    public void A_blow_on_the_held_guard_ends_the_guard_lesson()
    {
        Learn(Lesson.GuardBlow);
        Hands = new(Keys: [FightKeys.Guard]);
        // The guard has to be up before the rival strikes, or the blow would land as a hit. The
        // key stays down until the lesson ends.
        Until(() => Player.state == eCharacterState.UpperBlock);
        Rival.SetState(eCharacterState.LP1, 0.05f);
        Until(() => Course.Now.Lesson == Lesson.MeetMeter, atMost: 90);
    }

    [Fact]
    public void A_guard_is_up_while_it_is_held()
    {
        Learn(Lesson.GuardBlow);
        // Three rounds show that the guard comes down within half a second of letting go, and that
        // it can be raised again afterwards.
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
        // The longest wait allowed for each blow, five seconds in steps.
        const int Timeout = 5 * 60;
        Learn(Lesson.GuardBlow);
        NewAIController mind = Rival.m_objAIComponent = new PracticeMind(Rival);
        for (int i = 0; i < 10; i++)
        {
            if (guards)
                Hands = new(Keys: [FightKeys.Guard]);
            // A blow shows itself as a hit reaction on an open robot and as UpperBlockReaction on
            // a guarded one, so both cases pass through the same wait.
            Until(() => Player.state.IsHitReaction() || Player.state == eCharacterState.UpperBlockReaction, Timeout);
            Hands = default;
            // The blow may have ended the lesson. It is set again by hand once the player stands,
            // so that each of the ten rounds measures the same lesson.
            Until(() => Player.state == eCharacterState.Stance);
            (Course.Now.Lesson, Lessons.IsReadyToAct) = (Lesson.GuardBlow, true);
        }
    }

    /// <summary>
    /// The fight has to be chosen before it starts, and the lesson set after that, as a new fight
    /// brings its own course. The player is made ready at once instead of waiting for the
    /// introduction, and one step lets the change take effect. BeginLesson is not called here:
    /// tests that need the words or the check of the meter do that themselves.
    /// </summary>
    void Learn(Lesson lesson)
    {
        Fights.Chosen = new PlainFight().AsLesson();
        Fight();
        Course.Now.Lesson = lesson;
        Lessons.IsReadyToAct = true;
        Run(1);
    }
}
