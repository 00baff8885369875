namespace Clankdown.Tests;

/// <summary>How the opponent's team decides. Its weights are set so that chance has no say.</summary>
public sealed class MindTests : FightTest
{
    public MindTests() => IsWhole = true;

    NewAIController Mind => Rival.m_objAIComponent!;

    /// <summary>What a rival does next: it rests for long, or soon begins a combo.</summary>
    public enum Choice
    {
        Wait,
        LightCombo,
        HeavyCombo,
    }

    /// <summary>It always chooses the same, and always or never covers up and strikes back. Its combos have so many blows.</summary>
    void Decide(Choice choice, int blows = 1, bool answers = false)
    {
        NewAISettings settings = Mind.settings;
        settings.Heavy = choice == Choice.HeavyCombo ? 100 : 0;
        settings.CoverUp = answers ? (100, 100) : (0, 0);
        settings.StrikeBack = answers ? 100 : 0;
        settings.Blows = (blows, blows);
        settings.IdleSeconds = choice == Choice.Wait ? (2, 2) : (0.3f, 0.3f);
        Mind.Plan();
        Mind.Next = NewAIController.Act.Rest;
    }

    /// <summary>The player hits it with a light blow, and stands again.</summary>
    void Hit()
    {
        Player.SetState(eCharacterState.LP1, 0);
        Until(() => Rival.state == eCharacterState.LP1Reaction);
        Player.SetState(eCharacterState.Stance, 0);
    }

    /// <summary>Its combo has met a guard.</summary>
    void MakeItRest(string rivals = "bubbles")
    {
        Fight(opponents: rivals);
        Decide(Choice.LightCombo);
        Mind.settings.IdleSeconds = (0.5f, 0.5f);
        Until(() => Rival.state == eCharacterState.LP1);
        Player.SetState(eCharacterState.UpperBlock, 0);
        Until(() => Mind.Intent == RivalIntent.Rests && Rival.state == eCharacterState.Stance);
    }

    [Theory]
    [InlineData(Choice.LightCombo, 3, "LP1 LP2 LP3")]
    [InlineData(Choice.HeavyCombo, 2, "HP1 HP2")]
    public void It_plays_its_combos_to_the_drawn_end(Choice choice, int blows, string moves)
    {
        Fight();
        Decide(choice, blows);
        foreach (string move in moves.Split(' '))
            Until(() => Rival.state.ToString() == move);
        Until(() => Rival.state == eCharacterState.Stance || Rival.state.ToString() == moves[..3]);
    }

    [Fact]
    public void It_uses_the_best_special_that_it_has_the_points_for()
    {
        Fight();
        Rival.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
        Rival.specialMeter.SpecialPowerPoints = 200;
        Decide(Choice.LightCombo);
        for (int i = 0; i < 100 && Mind.Combo[0] == eCharacterState.LP1; i++)
            Mind.Plan();
        Until(() => Rival.state == eCharacterState.SP2);
    }

    /// <summary>Who strikes again without a breath meets a guard or a shield.</summary>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void Rival_may_cover_up_after_a_hit_and_when_a_fight_goes_on(bool isHit, bool answers)
    {
        Fight("bubbles kawaii");
        Decide(Choice.Wait, answers: answers);
        Run(90);
        if (isHit)
            Hit();
        else
            Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Until(() => Teams.IsRunning && Player.bIsReadyToAct && Rival.bIsReadyToAct);
        Run(10);
        Assert.Equal(answers, Rival.state.IsGuard());
    }

    /// <summary>The numbers are steps from combo to combo, in turn.</summary>
    [Theory]
    [InlineData(new[] { 5 }, true)]
    [InlineData(new[] { 90, 120, 150, 100, 135 }, false)]
    public void Rival_raises_a_shield_against_a_player_who_never_pauses(int[] pauses, bool isShielded)
    {
        const int Combos = 7;
        Fight();
        Decide(Choice.Wait);
        Mind.settings.Patience = 3;
        for (int i = 0; i < Combos; i++)
        {
            Run(pauses[i % pauses.Length]);
            Tap();
            Teams.PlayerModel.Hear(Player.News(RingMoment.Missed) with { Move = eCharacterState.LP1 });
        }
        Mind.Plan();
        Until(() => Rival.bIsReadyToAct);
        Run(2);
        Assert.Equal(isShielded, Rival.state.IsGuard());
    }

    [Theory]
    [InlineData(0.5f, 1, false)]
    [InlineData(1, 0.5f, true)]
    public void It_covers_up_more_often_while_it_is_losing(float players, float own, bool isCovered)
    {
        Fight();
        Decide(Choice.Wait);
        Mind.settings.CoverUp = (Hard: 100, Easy: 0);
        Player.m_objHealthSystem.CurrentHealth *= players;
        Rival.m_objHealthSystem.CurrentHealth *= own;
        Run(90);
        Hit();
        Until(() => Rival.bIsReadyToAct);
        Run(10);
        Assert.Equal(isCovered, Rival.state.IsGuard());
    }

    [Fact]
    public void Rivals_of_all_works_cover_up_more_often_while_they_are_losing()
    {
        for (eTiers works = eTiers.Tier1; works < eTiers.MAX_TIERS; works++)
        {
            (float hard, float easy) = NewAISettings.Load($"{works}").CoverUp;
            Assert.True(hard > easy, $"{works}: {hard} %, else {easy} %");
        }
    }

    /// <summary>Else the player could learn when to strike by heart.</summary>
    [Fact]
    public void Its_rests_and_combos_differ_in_length()
    {
        Fight();
        Decide(Choice.LightCombo);
        Mind.settings.Blows = (1, 3);
        Mind.settings.IdleSeconds = (0.1f, 0.5f);
        List<float> rests = [];
        HashSet<int> combos = [];
        for (int i = 0; i < 20; i++)
        {
            Mind.Plan();
            rests.Add(Mind.RestSeconds);
            combos.Add(Mind.Combo.Count);
        }
        Assert.Equal([1, 2, 3], combos.Order());
        Assert.InRange(rests.Min(), 0.1f, 0.2f);
        Assert.InRange(rests.Max(), 0.4f, 0.5f);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Who_holds_a_guard_does_not_pause(bool isGuarding, int combos)
    {
        Fight();
        Decide(Choice.Wait);
        Teams.PlayerModel.Hear(Player.News(RingMoment.Missed) with { Move = eCharacterState.LP1 });
        Hands = new(default, Left: false, Right: isGuarding);
        Run(60);
        Assert.Equal(combos, Teams.PlayerModel.CombosWithoutPause);
    }

    [Fact]
    public void Rival_strikes_back_after_a_blow_on_its_shield()
    {
        Fight();
        Decide(Choice.Wait, blows: 3, answers: true);
        Run(90);
        Hit();
        Until(() => Rival.state == eCharacterState.CounterBlock);
        float health = Rival.m_objHealthSystem.CurrentHealth;
        Swipe();
        Until(() => Player.state is eCharacterState.LP1Reaction or eCharacterState.HP1Reaction, atMost: 200);
        Assert.InRange(Rival.m_objHealthSystem.CurrentHealth, health * 0.9f, health - 1);
        Until(() => Player.state is eCharacterState.LP2Reaction or eCharacterState.HP2Reaction);
    }

    /// <summary>The player could not have seen it: a guard is enough.</summary>
    [Theory]
    [InlineData(eCharacterState.LP1)]
    [InlineData(eCharacterState.HP1)]
    public void No_shield_goes_up_before_a_blow_that_is_on_its_way(eCharacterState blow)
    {
        Fight();
        Decide(Choice.Wait, answers: true);
        Run(90);
        Hit();
        Until(() => Rival.ReadyTime - Rival.animState!.Time < 0.05f);
        Player.SetState(blow, 0);
        Until(() => Rival.state.IsGuard());
        Assert.Equal(eCharacterState.UpperBlock, Rival.state);
    }

    /// <summary>As soon as the combo on its guard is over. Against a player who never pauses it always does.</summary>
    [Theory]
    [InlineData("LP1 LP2 LP3", true)]
    [InlineData("HP1 HP2 HP3", true)]
    [InlineData("LP1 LP2", false)]
    [InlineData("HP1 HP2 HP3", false)]
    [InlineData("LP1 LP2 LP3", false, true)]
    public void Behind_its_guard_it_may_strike_back(string combo, bool answers, bool isOutOfPatience = false)
    {
        Fight();
        Decide(Choice.Wait, answers: answers);
        if (isOutOfPatience)
            Mind.settings.Patience = 0;
        Run(90);
        Rival.SetState(eCharacterState.UpperBlock, 0);
        foreach (string blow in combo.Split(' '))
        {
            Player.SetState(Enum.Parse<eCharacterState>(blow), 0);
            Until(() => Player.bIsReadyToAct || Rival.state.IsBlow());
        }
        Assert.Equal(answers || isOutOfPatience, Rival.state.IsBlow());
    }

    [Fact]
    public void Rival_draws_back_before_a_light_combo()
    {
        Fight();
        Decide(Choice.LightCombo);
        Until(() => Mind.Intent == RivalIntent.DrawsBack);
        Assert.InRange(Until(() => Rival.state == eCharacterState.LP1), 12, 18);
    }

    /// <summary>Also the one that follows a shield which nobody has struck.</summary>
    [Fact]
    public void Rival_draws_back_before_a_light_combo_also_after_an_unused_shield()
    {
        Fight();
        Decide(Choice.Wait);
        Rival.SetState(eCharacterState.CounterBlock, 0);
        Until(() => Rival.state == eCharacterState.CounterBlock);
        Until(() => Mind.Intent == RivalIntent.DrawsBack);
        Assert.InRange(Until(() => Rival.state == eCharacterState.LP1), 12, 18);
    }

    [Fact]
    public void Rival_that_tagged_out_before_its_combo_rests_first_when_it_returns()
    {
        Fight("bubbles", "bubbles kawaii");
        Decide(Choice.LightCombo, blows: 3);
        Until(() => Mind.Intent == RivalIntent.DrawsBack);
        NewAIController left = Mind;
        foreach (int next in (int[])[1, 0])
        {
            Teams.SwapRobot(RobotType.OPPONENT, next, eCharacterState.GetOut);
            Until(() => Teams.State == GameState.Fight_With_AI && Rival.state != eCharacterState.GetIn);
        }
        Assert.Same(left, Mind);
        Until(() => Rival.state.IsBlow() || Mind.Intent == RivalIntent.Rests);
        Assert.False(Rival.state.IsBlow());
    }

    [Fact]
    public void A_guard_that_is_up_while_the_player_tags_comes_down_again()
    {
        Fight("bubbles kawaii");
        Decide(Choice.Wait);
        Rival.SetState(eCharacterState.UpperBlock, 0);
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Until(() => Teams.State == GameState.Fight_With_AI);
        Until(() => Rival.state == eCharacterState.Stance, atMost: 200);
    }

    [Fact]
    public void Rivals_think_like_those_of_the_works_that_their_ladder_names()
    {
        CareerPlace place = new(6, 2);
        Fights.Chosen = Career.FightAt(place);
        Fight();
        Assert.Equal(eTiers.Tier5, place.LadderInfo.Mind);
        Assert.Equal(NewAISettings.Load("Tier5").IdleSeconds, Mind.settings.IdleSeconds);
    }

    [Fact]
    public void Who_gets_up_can_guard_before_the_next_blow()
    {
        Fight();
        Decide(Choice.HeavyCombo);
        Player.SetState(eCharacterState.FallBackReaction, 0);
        Until(() => Player.state == eCharacterState.GetUpBack);
        Until(() => Player.bIsReadyToAct);
        Assert.False(Rival.state.IsBlow());
        Until(() => Rival.state == eCharacterState.HP1);
    }

    /// <summary>Else a special could follow each combo, and nobody could do anything for seconds.</summary>
    [Theory]
    [InlineData(eCharacterState.HP1)]
    [InlineData(eCharacterState.SP1)]
    public void Who_was_hit_has_time_to_guard_before_the_next_combo_or_special(eCharacterState deed)
    {
        Fight();
        Decide(Choice.Wait);
        Run(90);
        Decide(Choice.HeavyCombo);
        Mind.Combo = new[] { deed };
        Rival.specialMeter.SpecialPowerPoints = 100;
        Player.SetState(eCharacterState.LP1Reaction, 0);
        Until(() => Player.state == eCharacterState.Stance);
        Assert.InRange(Until(() => Rival.state == deed), 16, 20);
    }

    /// <summary>Whoever guards its combos, and who does not, always has time to hit back.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_combo_it_rests(bool isGuarded)
    {
        Fight();
        Decide(Choice.LightCombo);
        Mind.settings.IdleSeconds = (0.5f, 0.5f);
        Until(() => Rival.state == eCharacterState.LP1);
        if (isGuarded)
            Player.SetState(eCharacterState.UpperBlock, 0);
        Until(() => Rival.state == eCharacterState.Stance && Player.state != eCharacterState.LP1Reaction);
        Assert.InRange(Until(() => Rival.state == eCharacterState.LP1), 28, 32);
    }

    /// <summary>The floor turns green, and the display says "Hit now!".</summary>
    [Fact]
    public void Rival_looks_open_from_the_moment_that_its_last_blow_meets_a_guard()
    {
        Fight();
        Decide(Choice.LightCombo);
        Until(() => Rival.state == eCharacterState.LP1);
        Player.SetState(eCharacterState.UpperBlock, 0);
        Until(() => Mind.Intent == RivalIntent.Rests);
        Assert.Equal((eCharacterState.LP1, eCharacterState.UpperBlockReaction), (Rival.state, Player.state));
    }

    /// <summary>Its combo has knocked the player away. Even if that one then beats the air, it must not rest out of reach.</summary>
    [Theory]
    [InlineData(eCharacterState.Stance)]
    [InlineData(eCharacterState.HP1)]
    public void Light_blow_lands_as_soon_as_the_floor_is_green(eCharacterState meanwhile)
    {
        Fight();
        Decide(Choice.Wait);
        Mind.settings.IdleSeconds = (0.5f, 0.5f);
        Run(90);
        Rival.Node.World += System.Numerics.Vector3.UnitX * 2;
        Player.SetState(meanwhile, 0);
        Mind.Plan();
        Until(() => Mind.Intent == RivalIntent.Rests);
        Player.SetState(eCharacterState.LP1, 0);
        Until(() => !Player.Blow.IsComing);
        Assert.Equal(eCharacterState.LP1Reaction, Rival.state);
    }

    [Fact]
    public void Hit_now_is_said_for_as_long_as_it_is_true()
    {
        Fights.Chosen = Career.FightAt(default);
        MakeItRest();
        Run(1);
        Assert.True(IsSaid());
        Until(() => Mind.Intent != RivalIntent.Rests);
        Run(1);
        Assert.False(IsSaid());

        static bool IsSaid() => App.Current.Top.All<floatingText>().Any(word => word.Text == Texts.Of("blow_now_text"));
    }

    [Fact]
    public void Rival_that_is_about_to_guard_does_not_look_open()
    {
        Fight();
        Decide(Choice.LightCombo, answers: true);
        Until(() => Player.state == eCharacterState.LP1Reaction);
        Until(() => Mind.Intent == RivalIntent.Rests || Rival.state.IsGuard());
        Assert.True(Rival.state.IsGuard());
    }

    /// <summary>How often, is left to chance.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_breaks_off_only_combos_on_a_guard(bool isGuarded)
    {
        const int Combos = 20;
        Fight();
        int shields = 0;
        for (int i = 0; i < Combos; i++)
        {
            Decide(Choice.LightCombo, blows: 2);
            Until(() => Rival.state == eCharacterState.LP1);
            if (isGuarded)
                Player.SetState(eCharacterState.UpperBlock, 0);
            Until(() => Rival.state != eCharacterState.LP1);
            shields += Rival.state == eCharacterState.CounterBlock ? 1 : 0;
            Player.m_objHealthSystem.CurrentHealth = Player.m_objHealthSystem.MaxHealth;
        }
        Assert.InRange(shields, isGuarded ? 1 : 0, isGuarded ? Combos - 1 : 0);
    }

    [Fact]
    public void Who_guards_a_combo_to_its_end_can_always_hit_back()
    {
        Fight();
        Decide(Choice.LightCombo, answers: true);
        Until(() => Rival.state == eCharacterState.LP1);
        Player.SetState(eCharacterState.UpperBlock, 0);
        Until(() => Mind.Intent == RivalIntent.Rests);
        Player.SetState(eCharacterState.LP1, 0);
        Until(() => Rival.state.IsHitReaction() || Rival.state.IsGuard());
        Assert.Equal(eCharacterState.LP1Reaction, Rival.state);
    }

    /// <summary>Who comes nearer while the player beats the air would run into the next blow.</summary>
    [Fact]
    public void It_comes_nearer_behind_its_guard()
    {
        Fight();
        Decide(Choice.Wait);
        Run(90);
        Rival.Node.World += System.Numerics.Vector3.UnitX * 2;
        Player.SetState(eCharacterState.HP1, 0);
        Until(() => Rival.state == eCharacterState.DashForward);
        Player.SetState(eCharacterState.HP2, 0);
        Until(() => Rival.state.IsGuard() || Rival.state.IsHitReaction());
        Assert.True(Rival.state.IsGuard());
    }

    /// <summary>Also for a slow one that begins when the counter is nearly over.</summary>
    [Theory]
    [InlineData(eCharacterState.LP1, 10)]
    [InlineData(eCharacterState.HP1, 10)]
    [InlineData(eCharacterState.HP1, 25)]
    public void Rival_holds_its_shield_until_the_blow_lands(eCharacterState blow, int after)
    {
        Fight();
        Decide(Choice.Wait);
        Rival.SetState(eCharacterState.CounterBlock, 0);
        Run(after);
        Player.SetState(blow, 0);
        Until(() => Rival.state != eCharacterState.CounterBlock);
        Assert.Equal((true, false), (Rival.state.IsBlow(), Mind.IsAttacked));
    }

    [Theory]
    [InlineData(eCharacterState.SP1, true)]
    [InlineData(eCharacterState.SP2, true)]
    [InlineData(eCharacterState.SP3, false)]
    public void It_can_guard_any_special_but_the_third(eCharacterState special, bool isGuarded)
    {
        Fight();
        Decide(Choice.Wait);
        Mind.settings.CoverUp = (100, 100);
        Player.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
        Player.specialMeter.SpecialPowerPoints = 300;
        Player.Special.Try(special);
        Assert.Equal(isGuarded, Rival.ShareOfSpecial < 1);
    }

    [Fact]
    public void Rival_does_not_look_open_during_a_special()
    {
        Fight();
        Decide(Choice.Wait);
        Player.specialMeter.FillToMax();
        Until(() => Mind.Intent == RivalIntent.Rests);
        Player.Special.Try(eCharacterState.SP1);
        for (; Player.state == eCharacterState.SP1; Run(1))
            Assert.NotEqual(RivalIntent.Rests, Mind.Intent);
    }

    [Fact]
    public void Player_may_strike_first_after_a_tag()
    {
        Fight("bubbles kawaii");
        Decide(Choice.LightCombo, blows: 3);
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Until(() => Teams.State == GameState.Fight_With_AI);
        Until(() => Mind.Intent == RivalIntent.Rests || Rival.state == eCharacterState.LP1);
        Assert.NotEqual(eCharacterState.LP1, Rival.state);
    }

    [Fact]
    public void Rival_that_is_too_far_away_comes_nearer_first()
    {
        Fight();
        Decide(Choice.Wait);
        Rival.Node.World += System.Numerics.Vector3.UnitX * 2;
        Until(() => Rival.state == eCharacterState.DashForward);
        Until(() => Rival.state == eCharacterState.Stance);
        Assert.InRange(Distance, 1.4f, 2);
    }

    [Fact]
    public void It_steps_in_when_a_blow_has_missed()
    {
        Fight();
        Decide(Choice.Wait);
        Tap();
        Rival.Node.World += System.Numerics.Vector3.UnitX * 2;
        Until(() => Player.state == eCharacterState.LP1);
        Until(() => Rival.state == eCharacterState.DashForward);
        Assert.Equal(eCharacterState.LP1, Player.state);
    }

    /// <summary>Else a player who strikes on and on from too far away would never see the fight end.</summary>
    [Fact]
    public void It_leaves_its_guard_when_a_blow_has_missed()
    {
        Fight();
        Decide(Choice.Wait);
        Rival.Node.World += System.Numerics.Vector3.UnitX * 2;
        Player.SetState(eCharacterState.HP1, 0);
        Rival.SetState(eCharacterState.UpperBlock, 0);
        Until(() => !Mind.IsAttacked);
        Run(2);
        Assert.Equal(eCharacterState.DashForward, Rival.state);
    }

    [Theory]
    [InlineData(1, 1, 0)]
    [InlineData(0.5f, 0.9f, 0)]
    [InlineData(0.9f, 0.7f, 0.5f)]
    [InlineData(0.9f, 0.3f, 1)]
    public void It_needs_cover_while_it_is_losing(float players, float own, float need)
    {
        Fight();
        Player.m_objHealthSystem.CurrentHealth *= players;
        Rival.m_objHealthSystem.CurrentHealth *= own;
        Assert.Equal(need, Mind.Need, 0.01f);
    }

    /// <summary>Its own health is told as a part of that at which it leaves a healthy bench.</summary>
    [Theory]
    [InlineData(1.2f, 1, 1, 0)]
    [InlineData(0.9f, 1, 1, 1)]
    [InlineData(0.9f, 0.8f, 1, 2)]
    [InlineData(0.9f, 0.8f, 0.7f, 0)]
    [InlineData(0.6f, 0.7f, 0.5f, 1)]
    [InlineData(0.6f, 0, 0, 0)]
    public void Rival_tags_when_somebody_on_its_bench_is_much_healthier(float own, float first, float second, int next)
    {
        RivalsTag = true;
        Fight("bubbles", "kawaii bubbles ronin");
        Decide(Choice.LightCombo);
        foreach ((AnimationController robot, float health) in Teams.Opponents.Robots.Zip((float[])[own * Balance.RivalTags, first, second]))
            robot.m_objHealthSystem.CurrentHealth *= health;
        Run(30);
        Assert.Equal(next, Teams.Opponents.Current);
    }

    [Fact]
    public void Nobody_tags_in_the_middle_of_a_quick_time_event()
    {
        RivalsTag = true;
        Fight("bubbles", "kawaii bubbles");
        Decide(Choice.Wait);
        Teams.QuickTime.Begin(Player, "QTESpecialTap", seconds: 1.6f);
        Rival.m_objHealthSystem.CurrentHealth *= 0.1f;
        Until(() => !Teams.QuickTime.IsActive || Teams.Opponents.Current != 0);
        Assert.Equal(0, Teams.Opponents.Current);
        Until(() => Teams.Opponents.Current == 1);
    }

    [Fact]
    public void Nobody_tags_out_of_a_rest()
    {
        RivalsTag = true;
        MakeItRest("kawaii bubbles");
        Rival.m_objHealthSystem.CurrentHealth *= 0.1f;
        Until(() => Mind.Intent is RivalIntent.None or RivalIntent.DrawsBack || Teams.Opponents.Current != 0);
        Assert.Equal(0, Teams.Opponents.Current);
        Until(() => Teams.Opponents.Current == 1);
    }

    /// <summary>It comes nearer first.</summary>
    [Fact]
    public void Nobody_tags_out_before_a_rest()
    {
        RivalsTag = true;
        Fight("bubbles", "kawaii bubbles");
        Decide(Choice.Wait);
        Run(90);
        Rival.Node.World += System.Numerics.Vector3.UnitX * 2;
        Mind.Plan();
        Rival.m_objHealthSystem.CurrentHealth *= 0.1f;
        Until(() => Mind.Next != NewAIController.Act.Rest || Mind.DrawsBack || Teams.Opponents.Current != 0);
        Assert.Equal(0, Teams.Opponents.Current);
    }

    [Fact]
    public void A_hurt_rival_has_to_stay_while_its_bench_is_locked()
    {
        Balance.Numbers["RivalTagLock"] = 5;
        RivalsTag = true;
        Fight("bubbles", "kawaii bubbles");
        Teams.SwapRobot(RobotType.OPPONENT, 1, eCharacterState.GetOut);
        Until(() => Teams.State == GameState.Fight_With_AI && Teams.Opponents.Current == 1);
        Decide(Choice.Wait);
        Teams.Skills.All.Clear();       // nothing heals it
        Rival.m_objHealthSystem.CurrentHealth *= 0.1f;
        Run(120);
        Assert.Equal(1, Teams.Opponents.Current);
        Until(() => Teams.Opponents.Current == 0);
    }

    [Fact]
    public void A_beaten_robot_never_comes_back()
    {
        RivalsTag = true;
        Fight("bubbles", "bubbles kawaii ronin");
        Decide(Choice.Wait);
        Teams.Skills.All.Clear();
        Rival.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
        Rival.specialMeter.FillToMax();
        Rival.m_objHealthSystem.CurrentHealth = 5;
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => Teams.Opponents.Current != 0);
        int next = Teams.Opponents.Current;
        for (int i = 0; i < 600; i++)
        {
            Run(1);
            Assert.Equal(next, Teams.Opponents.Current);
        }
    }

    [Fact]
    public void When_a_robot_is_beaten_the_next_one_comes_in()
    {
        Fight("bubbles", "bubbles kawaii ronin");
        Decide(Choice.Wait);
        for (int next = 1; next < 3; next++)
        {
            Rival.m_objHealthSystem.CurrentHealth = 5;
            Teams.Skills.All.Clear();
            Player.SetState(eCharacterState.HP3, 0);
            Until(() => Teams.Opponents.Current == next);
            Until(() => Teams.State == GameState.Fight_With_AI && Player.bIsReadyToAct);
        }
    }
}
