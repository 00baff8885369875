using System.Numerics;

namespace Clankdown.Tests;

public sealed class HudTests : ArenaTest
{
    [Theory]
    [InlineData(0.6f, false)]
    [InlineData(0.2f, true)]
    [InlineData(0.05f, true)]
    [InlineData(0, false)]
    public void Little_health_blinks_and_none_does_not(float left, bool blinks)
    {
        Fight(new TrialFight { Opponents = ["razor"] });
        Slider bar = Hud.Node["TopRight"].Find<Slider>("HealthBar");
        Rival.m_objHealthSystem.CurrentHealth = left * Rival.m_objHealthSystem.MaxHealth;
        bar.Value = left;
        Run(20);
        Assert.Equal(blinks, bar.Node.Find<TweenAlpha>("bar").Enabled);
    }

    /// <summary>Three bars of a hundred points each, and a button for each full one; also when there were more before.</summary>
    [Theory]
    [InlineData(40, 0.4f, 0, 0, 0)]
    [InlineData(150, 1, 0.5f, 0, 1)]
    [InlineData(300, 1, 1, 1, 3)]
    public void The_meter_fills_bar_by_bar_and_wakes_the_buttons(float points, float first, float second, float third, int buttons)
    {
        Fight();
        Player.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
        Player.specialMeter.FillToMax();
        Run(1);
        Player.specialMeter.SpecialPowerPoints = points;
        Run(1);
        Node corner = Hud.Node["BottomLeft"];
        Assert.Equal([first, second, third], Numbers.Select(n => corner.Find<Slider>($"sp{n}_btn").Value));
        Assert.Equal(buttons, Numbers.Count(n => corner[$"sp{n}_filled"].On));
    }

    /// <summary>The lessons ask for one special after the other, and a robot that falls for good ends all of them until the next one comes in.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("player")]
    [InlineData("rival")]
    [InlineData("lesson")]
    public void A_special_is_lit_only_while_a_press_counts(string obstacle)
    {
        Fight(isLesson: obstacle == "lesson");
        Player.specialMeter.FillToMax();
        if (obstacle == "lesson")
            Course.Now.Lesson = Lesson.FillSecond;
        else if (obstacle != "")
            (obstacle == "player" ? Player : Rival).m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        Run(2);
        bool isLit = IsShown("sp1_filled");
        Key(FightKeys.Specials[0]);
        Run(2);
        Assert.Equal((obstacle == "", obstacle == ""), (isLit, Player.state == eCharacterState.SP1));
    }

    /// <summary>Nobody can leave the first fight, so no lesson may wait for what has happened already.</summary>
    [Theory]
    [InlineData(Lesson.FillFirst, Lesson.FirstSpecial)]
    [InlineData(Lesson.FillSecond, Lesson.SecondSpecial)]
    [InlineData(Lesson.FillThird, Lesson.ThirdSpecial)]
    public void A_lesson_about_the_meter_ends_also_when_it_was_full_before(Lesson lesson, Lesson next)
    {
        Fight(isLesson: true);
        Player.specialMeter.FillToMax();
        Run(1);
        Course.Now.Lesson = lesson;
        Run(1);
        Assert.Equal(next, Course.Now.Lesson);
    }

    [Fact]
    public void A_press_on_a_special_performs_it_and_clears_the_stage()
    {
        Fight(new TrialFight { Buffs = [eBuffs.DOUBLE_THREAT] });
        Player.specialMeter.FillToMax();
        Run(1);
        Press("sp1_filled");
        Assert.Equal(eCharacterState.SP1, Player.state);
        Assert.Equal(Vector3.Zero, Hud.Node["HidePart"].Scale);
        Assert.False(IsShown("consumable"));
        Until(() => Player.state == eCharacterState.Stance);
        Run(2);
        Assert.Equal(Vector3.One, Hud.Node["HidePart"].Scale);
        Assert.True(IsShown("consumable"));
        Key(Engine.Key.Escape);
        Assert.False(IsShown("consumable"));
    }

    /// <summary>Also where the first fight teaches it, and when the player rests meanwhile. Until then its button blinks: a player has to see that the press counts.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_special_pressed_during_a_blow_follows_it(bool isLesson)
    {
        Fight(isLesson: isLesson);
        Player.specialMeter.FillToMax();
        if (isLesson)
        {
            Course.Now.Lesson = Lesson.FirstSpecial;
            FirstFight.InScene!.BeginLesson();
        }
        Player.SetState(eCharacterState.HP1, 0);
        Rival.SetState(eCharacterState.LP1, 0);
        Run(5);
        Key(FightKeys.Specials[0]);
        Assert.Equal(eCharacterState.HP1, Player.state);
        Assert.True(IsBlinking());
        Key(Engine.Key.Escape);
        Run(200);
        Key(Engine.Key.Escape);
        Until(() => Player.state == eCharacterState.SP1, atMost: 120);
        Assert.False(IsBlinking());

        bool IsBlinking() => Hud.Node.Search("sp1_filled")!.Own<TweenAlpha>().Enabled;
    }

    /// <summary>Its button glows meanwhile, so a press has to count.</summary>
    [Fact]
    public void A_special_pressed_while_an_arrow_is_shown_follows_the_combo()
    {
        Fight();
        Player.specialMeter.FillToMax();
        Player.SetState(eCharacterState.LP3, 0);
        Until(() => Teams.QuickTime.IsActive, 60);
        Key(FightKeys.Specials[0]);
        Assert.True(Teams.QuickTime.IsActive);
        Until(() => Player.state == eCharacterState.SP1, atMost: 240);
    }

    /// <summary>Also one that comes too early.</summary>
    [Theory]
    [InlineData("special")]
    [InlineData("buff")]
    [InlineData("pause")]
    public void No_press_in_the_ring_is_silent(string what)
    {
        Fight(new TrialFight { Buffs = [eBuffs.SP_OVERKILL] });
        Player.specialMeter.SpecialPowerPoints = 0;
        Assert.DoesNotContain(Sounds.Listen(), voice => voice.Name.Contains("_tap", StringComparison.Ordinal));
        Key(what switch { "special" => FightKeys.Specials[1], "buff" => FightKeys.Buff, _ => Engine.Key.Escape });
        Assert.Contains(Sounds.Listen(), voice => voice.Name.Contains("_tap", StringComparison.Ordinal));
    }

    /// <summary>Fingers slip, and whoever has just pressed a special's number may go on with it.</summary>
    [Fact]
    public void In_the_event_of_a_special_any_key_counts()
    {
        Fight();
        Player.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
        Player.specialMeter.FillToMax();
        Run(1);
        Press("sp1_filled");
        Until(() => Teams.QuickTime.IsRunning);
        float filled = 0;
        foreach (Key key in (Key[])[FightKeys.Specials[1], FightKeys.Specials[0], FightKeys.Light])
        {
            Key(key);
            Assert.InRange(Teams.QuickTime.InputPercentage, filled + 0.01f, 1);
            filled = Teams.QuickTime.InputPercentage;
        }
    }

    /// <summary>The word comes with the blow, not before it.</summary>
    [Theory]
    [InlineData(0, false, true)]
    [InlineData(0, true, false)]
    [InlineData(3, false, false)]
    public void A_heavy_combo_is_praised_if_its_last_blow_lands(float farther, bool isGuarded, bool isPraised)
    {
        Fight();
        Rival.Node.World += new Vector3(farther, 0, 0);
        if (isGuarded)
            Rival.SetState(eCharacterState.UpperBlock, 0);
        Player.SetState(eCharacterState.HP3, 0);
        Run(36);
        Assert.Equal(isPraised, Node.Named("SucessText") is { Scale.X: > 0 } word && word.Own<Label>().Text != "");
    }

    [Fact]
    public void A_special_is_named_until_the_bars_come_back()
    {
        Fight();
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP1);
        Run(200);
        Sprite banner = Shown("LeftNotification").Find<Sprite>("bg");
        Assert.Equal((eCharacterState.SP1, 1), (Player.state, banner.Color.W));
        Until(() => Player.state == eCharacterState.Stance);
        Assert.False(banner.Node.Active);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_locked_special_says_what_opens_it(bool byKey)
    {
        Fight(new TrialFight { Players = ["bubbles"] });
        Player.specialMeter.SetMaxSpp(eSpecialPowerType.SP_2);
        Run(1);
        if (byKey)
            Key(FightKeys.Specials[2]);
        else
            Press("locksp3");
        Assert.Equal(Texts.Say($"special_needs_level|{Texts.Of("bubbles_name")}|{GameCalculation.Instance.GetUnlockLevel(eSpecialPowerType.SP_3, eRobotCardTypes.bronze)}"), Shown("missing").Own<Label>().Text);
    }

    [Fact]
    public void A_touch_tags_a_robot_in_and_locks_the_bench()
    {
        Fight();
        Press("player_2_btn");
        Assert.Equal(1, Teams.Players.Current);
        Run(60);
        float seconds = Teams.Players.LockSeconds;
        Press("player_3_btn");
        Assert.Equal(1, Teams.Players.Current);
        Assert.Equal(Texts.Say($"bench_shut|{MathF.Ceiling(seconds)}"), Shown("bench_shut").Own<Label>().Text);
        Run((int)(Balance.TagLock * 60));
        Assert.Equal(0, Shown("bench_shut").Own<Sprite>().Color.W);         // the plate goes with its text
        Press("player_3_btn");
        Assert.Equal(2, Teams.Players.Current);
    }

    [Fact]
    public void Whoever_comes_in_with_little_health_has_not_lost_it_just_now()
    {
        Fight();
        Teams.Players.Robots[1].m_objHealthSystem.CurrentHealth = 200;
        Press("player_2_btn");
        Node corner = Hud.Node["TopLeft"];
        Assert.Equal(corner.Find<Slider>("HealthBar").Value, corner.Find<Slider>("TmpHealthBar").Value, 0.01f);
    }

    [Fact]
    public void Damage_counts_at_once_and_drains_from_the_bar_within_a_third_of_a_second()
    {
        Fight();
        (RobotHealthSystem health, Slider bar) = (Rival.m_objHealthSystem, Hud.Node["TopRight"].Find<Slider>("HealthBar"));
        health.SetDamageInflicted(health.MaxHealth / 5, eDamageType.passive_lp_hp, bShowDamage: false);
        Assert.Equal(0.8f, health.GetHealthProgress(), 0.0001f);
        Assert.Equal(1, bar.Value);
        Run(20);
        Assert.InRange(bar.Value, 0.801f, 0.82f);
        Run(2);
        Assert.Equal(0.8f, bar.Value, 0.0001f);
        health.CurrentHealth = 0.9f * health.MaxHealth;     // a heal shows at once, and no more than it gives
        Run(1);
        Assert.Equal(0.9f, bar.Value, 0.0001f);
        Run(20);
        Assert.Equal(0.9f, bar.Value, 0.0001f);
    }

    [Fact]
    public void The_damage_of_a_special_drains_from_the_bar_once_its_scene_is_over()
    {
        Fight();
        (RobotHealthSystem health, Slider bar) = (Rival.m_objHealthSystem, Hud.Node["TopRight"].Find<Slider>("HealthBar"));
        health.SetInitialHealth(30 * Player.m_objHealthSystem.m_objAPS.Power);      // enough to survive it
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP3);
        Run(30);
        Assert.Equal((true, true, 1), (Rival.state.IsSpecialReaction(), health.GetHealthProgress() < 0.9f, bar.Value));
        Until(() => !Rival.state.IsSpecialReaction());
        Run(30);
        Assert.Equal(health.GetHealthProgress(), bar.Value, 0.001f);
    }

    [Fact]
    public void Whoever_is_switched_off_shows_no_health_while_it_falls()
    {
        Fight();
        RobotHealthSystem health = Rival.m_objHealthSystem;
        health.SetDamageInflicted(health.MaxHealth, eDamageType.lp_hp, bShowDamage: false);
        Node corner = Hud.Node["TopRight"];
        Until(() => corner.Find<Slider>("HealthBar").Value == 0);
        Assert.Equal(0, corner.Find<Slider>("TmpHealthBar").Value);
    }

    /// <summary>The second fight costs a new player no health: the word explains the full bar of a robot that lies on the floor.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_fall_that_costs_no_health_is_explained(bool isLesson)
    {
        Fight(new TrialFight { Tier = 2 });     // not the first of all, which has no words
        if (isLesson)
            Teams.Report.Chosen = Teams.Report.Chosen.AsLesson(isFirst: false);
        Rival.SetState(eCharacterState.HP3, 0);
        Until(() => Player.state.IsDown());
        Run(2);
        Assert.Equal(isLesson, App.Current.Top.All<floatingText>().Any(text => text.Text == Texts.Of("blow_spared_text")));
    }

    /// <summary>Nobody has to know the colours, and robots that seem to touch are not called far away.</summary>
    [Theory]
    [InlineData(true, eCharacterState.HP1, 0, "blow_first_text")]
    [InlineData(false, eCharacterState.HP1, 0, "blow_interrupted_text")]
    [InlineData(true, eCharacterState.Stance, 0.7f, "blow_short_text")]
    [InlineData(true, eCharacterState.Stance, 1.2f, "blow_too_far_text")]
    public void A_word_at_the_own_robot_tells_what_became_of_a_blow(bool isPlayers, eCharacterState others, float farther, string word)
    {
        Fight(new TrialFight { Players = ["bubbles"], Opponents = ["bubbles"] });
        (AnimationController attacker, AnimationController other) = isPlayers ? (Player, Rival) : (Rival, Player);
        other.Node.World += farther * attacker.Node.Forward;
        attacker.SetState(eCharacterState.LP1, 0);
        other.SetState(others, 0);
        Run(100);       // long enough to read it
        Assert.Equal([Texts.Of(word)], App.Current.Top.All<floatingText>().Select(text => text.Text).Where(text => text.Any(char.IsLetter)));
    }

    /// <summary>Not only when the bench repairs it for the first time.</summary>
    [Fact]
    public void Whoever_leaves_the_ring_shows_its_wounds_at_once()
    {
        Fight();
        Player.m_objHealthSystem.CurrentHealth = Player.m_objHealthSystem.MaxHealth / 4;
        Press("player_2_btn");
        Assert.Equal(0.75f, Hud.Node["player_1_btn"].Find<Slider>("healthbar").Value, 0.05f);
    }

    [Fact]
    public void A_touch_in_the_middle_of_a_blow_waits_for_its_end()
    {
        Fight();
        Player.SetState(eCharacterState.HP2, 0);
        Press("player_3_btn");
        Press("player_2_btn");
        Assert.Equal([true, true], new[] { 2, 3 }.Select(n => Hud.Node.Find<TweenAlpha>($"player_{n}_btn").Enabled));
        Assert.Equal(0, Teams.Players.Current);
        Until(() => Teams.Players.Current != 0);
        Assert.Equal(2, Teams.Players.Current);      // the first wish counts
    }

    /// <summary>The rival strikes now and then while the first fight teaches the tag: a click in that moment counts, too.</summary>
    [Theory]
    [InlineData(Lesson.TagIn, 2)]
    [InlineData(Lesson.GuardBlow, 0)]
    public void A_learner_who_is_hit_while_calling_a_robot_still_gets_it(Lesson lesson, int inRing)
    {
        Fight(isLesson: true);
        Hud.Own.Team.Introduce();
        Course.Now.Lesson = lesson;
        Run(30);
        Rival.SetState(eCharacterState.LP1, 0);
        Until(() => Player.state.IsHitReaction());
        Press("player_3_btn");
        Assert.Equal(0, Teams.Players.Current);
        Run(120);
        Assert.Equal((inRing, Lesson.GuardBlow), (Teams.Players.Current, Course.Now.Lesson));
    }

    [Fact]
    public void A_skill_that_acts_is_named_for_three_seconds_and_explained_once()
    {
        Fight(new TrialFight { Players = ["jackhammer"] });
        Node corner = Hud.Node["TopLeft"];
        Act();
        Assert.Equal((Texts.Of("PassiveSkill_42_text"), true), (corner.Find<Label>("skill_name").Text, corner["skill_effect"].Active));
        Run(175);
        Assert.True(corner["passive_skill_icon"].On);
        Run(10);
        Assert.False(corner["passive_skill_icon"].On);
        Act();
        Assert.Equal((true, false), (corner["skill_name"].Active, corner["skill_effect"].Active));

        static void Act() => Hud.ShowSkill(Teams.Skills.All[0], ePassiveSkills.PassiveSkill_42);
    }

    /// <summary>Under the next robot's name it would seem to be that one's. But a skill that the tag itself triggers has only begun.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_skill_goes_with_its_robot(bool isBeforeTag, bool isShown)
    {
        Fight(new TrialFight { Players = ["jackhammer", "zerog"] });
        if (isBeforeTag)
        {
            Act();
            Run(5);
        }
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        if (!isBeforeTag)
            Act();
        Run(5);
        Assert.Equal(isShown, Hud.Node["TopLeft"]["passive_skill_icon"].On);

        static void Act() => Hud.ShowSkill(Teams.Skills.All[0], ePassiveSkills.PassiveSkill_42);
    }

    [Fact]
    public void The_last_seconds_of_a_limit_are_red_and_blink()
    {
        Fight(new TrialFight { Rules = new() { [SpecialRule.TimeLimit] = 20 } });
        Label seconds = Hud.Node.Find<Label>("timer_value_right");
        Assert.Equal("19", seconds.Text);
        Assert.Equal(0.77f, seconds.Color.Y);

        Until(() => Teams.Time.Seconds < 6, 1200);
        Run(1);
        Assert.Equal(0, seconds.Color.Y);
        int hidden = Enumerable.Range(0, 60).Count(_ =>
        {
            Run(1);
            return !seconds.Node.On;
        });
        Assert.InRange(hidden, 13, 17);                 // a quarter of each second

        Until(() => Teams.State == GameState.GameOver, 600);
        Assert.Equal("00", seconds.Text);
    }

    [Fact]
    public void A_fight_without_a_limit_counts_in_silence()
    {
        Fight();
        Assert.False(Hud.Node["timer_value_right"].On);
        Assert.InRange(Teams.Time.Seconds, 0.4f, 0.6f);
    }

    static int[] Numbers => [1, 2, 3];
}
