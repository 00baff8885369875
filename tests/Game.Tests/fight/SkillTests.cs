using Clankdown.Bot;
using static Clankdown.Rules.PassiveSkills;
using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Tests;

public sealed class SkillTests : FightTest
{
    const float Armor = 590, Power = 30;

    RobotData Own => Teams.GetCurrentPlayer();
    RobotData Other => Teams.GetCurrentOpponent();

    /// <summary>Armour 590 and power 30 on both sides, so that a percentage can be seen.</summary>
    void Begin(string players = "bubbles", string opponents = "bubbles")
    {
        Fight(players, opponents);
        foreach (RobotData robot in Teams.m_objPlayerRobots.Concat(Teams.m_objOpponentRobots))
        {
            robot.m_acRobot.m_objHealthSystem.SetInitialHealth(Armor);
            robot.m_acRobot.m_objHealthSystem.SetInitialPower(Power);
            robot.m_acRobot.specialMeter.SetMaxSpp(eSpecialPowerType.SP_3);
        }
    }

    /// <summary>A row of the table of skills: what sets it off, whom and what it changes, by how much and for how long.</summary>
    static SkillInfo When(AttributeTrigger trigger, Attribute attribute, CalculateBasedOn basedOn, float percentage,
        Period period = Period.Permanent, float value = 0) =>
        new() { trigger = trigger, attribute = attribute, calculateBasedOn = basedOn, percentage = percentage, period = period, value = value };

    static PassiveSkill Give(RobotData owner, SkillInfo info)
    {
        info.bIsSpecialTrigger = info.trigger is AttributeTrigger.Player_Health_Percentage or AttributeTrigger.Opponent_Health_Percentage;
        PassiveSkill skill = new(info, owner);
        PassiveSkills.Instance.AddPassiveSkill(skill);
        return skill;
    }

    [Theory]
    [InlineData(AttributeTrigger.Player_LP, eCharacterState.LP1, false)]
    [InlineData(AttributeTrigger.Player_HP, eCharacterState.HP2, false)]
    [InlineData(AttributeTrigger.Player_LP_HP, eCharacterState.HP3, false)]
    [InlineData(AttributeTrigger.Player_LP_Combo, eCharacterState.LP2, false)]
    [InlineData(AttributeTrigger.Player_LP_HP_Combo, eCharacterState.LP4, false)]
    [InlineData(AttributeTrigger.Player_Combos_SP, eCharacterState.HP3, false)]
    [InlineData(AttributeTrigger.Opponent_LP, eCharacterState.LP1, true)]
    [InlineData(AttributeTrigger.Opponent_HP_Combo, eCharacterState.HP2, true)]
    public void A_landed_blow_sets_off_the_skill_that_waits_for_it(AttributeTrigger trigger, eCharacterState blow, bool isRivals)
    {
        Begin();
        PassiveSkill skill = Give(Own, When(trigger, Attribute.Player_SP_Points, CalculateBasedOn.Min, 50));
        (isRivals ? Rival : Player).SetState(blow == eCharacterState.LP2 ? eCharacterState.LP1 : eCharacterState.HP1, 0);
        Run(60);
        bool firstIsEnough = trigger is AttributeTrigger.Player_HP or AttributeTrigger.Player_LP_HP;
        Assert.Equal(firstIsEnough, skill.WasTriggered);

        skill.WasTriggered = false;
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct);
        (isRivals ? Rival : Player).SetState(blow, 0);
        Until(() => skill.WasTriggered, atMost: 40);
    }

    /// <summary>Of all that happens in the ring, each skill answers to what it waits for, done by the side that it means.</summary>
    [Fact]
    public void Each_skill_reacts_only_to_its_own_trigger()
    {
        const string Answers = """
            Player_LP: LP1 LP2 LP4
            Player_HP: HP1 HP2 HP3
            Player_LP_HP: LP1 LP2 LP4 HP1 HP2 HP3
            Player_LP_Combo: LP2 LP4
            Player_HP_Combo: HP2 HP3
            Player_LP_HP_Combo: LP4 HP3
            Player_SP: SP1 SP2 SP3
            Player_SP_1: SP1
            Player_Block: UpperBlockReaction
            Player_Tag_Out: GetOut
            Opponent_LP: LP1 LP2 LP4
            Opponent_HP: HP1 HP2 HP3
            Opponent_SP: SP1 SP2 SP3
            Opponent_Tag_Out: GetOut
            """;
        string[] deeds = ["LP1", "LP2", "LP4", "HP1", "HP2", "HP3", "SP1", "SP2", "SP3", "UpperBlockReaction", "GetOut", "Stance"];
        Begin();
        foreach (string answer in Answers.Split('\n'))
        {
            string trigger = answer.Split(':')[0];
            PassiveSkill skill = Give(Own, When(Enum.Parse<AttributeTrigger>(trigger), Attribute.Player_SP_Points, CalculateBasedOn.Min, 1));
            (AnimationController doer, AnimationController other) = trigger.StartsWith("Player", StringComparison.Ordinal) ? (Player, Rival) : (Rival, Player);
            Assert.Equal(answer, $"{trigger}: {string.Join(' ', deeds.Where(deed => IsSetOff(skill, deed, doer)))}");
            Assert.DoesNotContain(deeds, deed => IsSetOff(skill, deed, other));
        }

        static bool IsSetOff(PassiveSkill skill, string deed, AnimationController by)
        {
            skill.WasTriggered = false;
            PassiveSkills.Instance.OnHitSetState(by, Enum.Parse<eCharacterState>(deed), afterEvent: false);
            return skill.WasTriggered;
        }
    }

    [Theory]
    [InlineData(Attribute.Player_Damage, CalculateBasedOn.Current, 0.5f, "own power 45")]
    [InlineData(Attribute.Opponent_Damage, CalculateBasedOn.Ingame, -0.5f, "other power 15")]
    [InlineData(Attribute.Opponent_Damage, CalculateBasedOn.Max, -0.5f, "other power 30")]       // below 0 it stays
    [InlineData(Attribute.Player_Team_Damage, CalculateBasedOn.Min, 7, "own power 37, bench power 37")]
    [InlineData(Attribute.Player_Health, CalculateBasedOn.Current, 0.1f, "own health 359")]
    [InlineData(Attribute.Player_Health, CalculateBasedOn.Max, 1, "own health 590")]
    [InlineData(Attribute.Opponent_Team_Health, CalculateBasedOn.Min, -100, "other health 490")]
    [InlineData(Attribute.Player_SP_Points, CalculateBasedOn.Current, 1, "own points 100")]
    [InlineData(Attribute.Opponent_SP_Points, CalculateBasedOn.Min, -20, "other points 30")]
    [InlineData(Attribute.Player_SP_1_Filled, CalculateBasedOn.Current, 0, "own points 100")]
    [InlineData(Attribute.Player_SP_2_Filled, CalculateBasedOn.Current, 0, "own points 200")]
    [InlineData(Attribute.Player_SP_Gain, CalculateBasedOn.Current, 2, "own gain 3")]
    [InlineData(Attribute.Player_Health_Gain, CalculateBasedOn.Current, 0.5f, "own healing 6")]
    [InlineData(Attribute.Opponent_Stop_Health_Gain, CalculateBasedOn.Current, 0, "other healing 0")]
    [InlineData(Attribute.Player_Team_Health_Gain, CalculateBasedOn.None, 1, "own healing 8, bench healing 8")]
    public void An_effect_reaches_those_it_is_meant_for(Attribute attribute, CalculateBasedOn basedOn, float percentage, string expected)
    {
        Begin("bubbles kawaii");
        (GameCalculation.Instance.unit_spp_per_sec, GameCalculation.Instance.unit_health_per_sec) = (1, 4);
        Own.m_acRobot.m_objHealthSystem.CurrentHealth = 300;
        Own.m_acRobot.specialMeter.SpecialPowerPoints = Other.m_acRobot.specialMeter.SpecialPowerPoints = 50;
        foreach (RobotData robot in Teams.m_objPlayerRobots.Append(Other))
            (robot.unit_spp, robot.unit_health) = (1, 4);

        Give(Own, When(AttributeTrigger.Player_LP, attribute, basedOn, percentage));
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
        Assert.All(expected.Split(", "), figure => Assert.Equal(figure, Show(figure)));
    }

    string Show(string figure)
    {
        string[] words = figure.Split(' ');
        RobotData robot = words[0] switch { "own" => Own, "bench" => Teams.GetPlayer(1), _ => Other };
        RobotHealthSystem health = robot.m_acRobot.m_objHealthSystem;
        float value = words[1] switch
        {
            "power" => health.m_objAPS.Power,
            "health" => health.m_fCurrentHealth,
            "points" => robot.m_acRobot.specialMeter.specialPowerPoints,
            "gain" => robot.unit_spp,
            _ => robot.unit_health,
        };
        return FormattableString.Invariant($"{words[0]} {words[1]} {MathF.Round(value)}");
    }

    [Fact]
    public void A_skill_that_always_works_makes_the_whole_team_tougher_from_the_start()
    {
        Begin("bubbles kawaii");
        Give(Own, When(AttributeTrigger.Always, Attribute.Player_Team_Health, CalculateBasedOn.Current, 0.2f));
        Give(Own, When(AttributeTrigger.Always, Attribute.Player_Team_Damage, CalculateBasedOn.Current, 0.1f));
        PassiveSkills.Instance.ProcessAlwaysTriggeredSkills();
        Assert.All(Teams.m_objPlayerRobots.Select(robot => robot.m_acRobot.m_objHealthSystem),
            health => Assert.Equal((Armor * 1.2f, Armor * 1.2f, Power * 1.1f), (health.MaxHealth, health.m_fCurrentHealth, health.m_objAPS.Power)));
    }

    /// <summary>Each time by a share of what it had in the beginning, or a long fight would make giants.</summary>
    [Fact]
    public void What_a_skill_gives_again_and_again_adds_up()
    {
        Begin();
        Give(Own, When(AttributeTrigger.Player_LP, Attribute.Player_Damage, CalculateBasedOn.Current, 0.5f));
        for (int times = 1; times <= 3; times++)
        {
            PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
            Assert.Equal(Power * (1 + times / 2f), Player.m_objHealthSystem.m_objAPS.Power);
        }
    }

    [Fact]
    public void Timed_skill_acts_once_per_interval_and_then_ends()
    {
        Begin();
        Give(Own, When(AttributeTrigger.Player_LP, Attribute.Player_SP_Gain, CalculateBasedOn.Current, 1, Period.Time, value: 2));
        float usual = Own.unit_spp;
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
        Assert.Equal(usual, Own.unit_spp);

        Clock.Game.Scale = 0.3f;        // slow motion does not stretch it
        Run(43);
        Assert.Equal(2 * usual, Own.unit_spp, 3);
        GameStateMachine.SetState(GameState.GamePaused);
        Run(200);
        GameStateMachine.SetState(GameState.Fight_With_AI);
        Run(43);
        Assert.Equal(3 * usual, Own.unit_spp, 3);
        Run(40);
        Assert.Equal(usual, Own.unit_spp, 3);
    }

    /// <summary>A light blow triggers it twice, 3.7 s apart. Between them, each side lands a heavy one every 0.9 s.</summary>
    [Theory]
    [InlineData(Period.Permanent, 2)]
    [InlineData(Period.Count, 2)]
    [InlineData(Period.Once, 1)]
    [InlineData(Period.Time, 3)]
    [InlineData(Period.Time_Once, 2)]
    [InlineData(Period.Time_Interval, 2)]
    [InlineData(Period.Time_On_Player_Hit, 5)]
    [InlineData(Period.Time_On_Opponent_Hit, 4)]
    [InlineData(Period.Time_Interval_On_Player_Hit, 5)]
    [InlineData(Period.Time_Interval_On_Opponent_Hit, 4)]
    [InlineData(Period.Time_Once_On_Player_Hit, 2)]
    [InlineData(Period.Time_Once_On_Opponent_Hit, 2)]
    public void A_period_says_how_often_a_skill_works_in_its_two_seconds(Period period, int times)
    {
        Begin();
        Give(Own, When(AttributeTrigger.Player_LP, Attribute.Player_Damage, CalculateBasedOn.Min, 1, period, value: 2));
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
        for (int blow = 0; blow < 4; blow++)
        {
            Run(55);
            PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.HP1, afterEvent: false);
            PassiveSkills.Instance.OnHitSetState(Rival, eCharacterState.HP1, afterEvent: false);
        }
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
        Run(55);
        Assert.Equal(Power + times, Player.m_objHealthSystem.m_objAPS.Power);
    }

    /// <summary>Nobody is beaten by time alone.</summary>
    [Fact]
    public void Damage_that_goes_on_leaves_the_last_of_the_health()
    {
        Begin();
        Give(Own, When(AttributeTrigger.Player_LP, Attribute.Opponent_Health, CalculateBasedOn.Min, -400, Period.Time_Interval, value: 1));
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
        Run(200);
        Assert.Equal((1, false), (Rival.m_objHealthSystem.m_fCurrentHealth, Other.bIsDead));
    }

    [Fact]
    public void Special_damage_gained_by_a_skill_is_kept_for_the_next_special()
    {
        Begin();
        Give(Own, When(AttributeTrigger.Opponent_LP, Attribute.Player_SP_Damage, CalculateBasedOn.Current, 1, Period.Time_Once_On_Opponent_Hit, value: 1));
        PassiveSkills.Instance.OnHitSetState(Rival, eCharacterState.LP1, afterEvent: false);
        Rival.SetState(eCharacterState.LP1, 0);
        Until(() => Player.state == eCharacterState.LP1Reaction);
        Run(90);
        Player.specialMeter.FillToMax();
        Player.PerformSpecialMove(eCharacterState.SP1);
        Assert.InRange(Rival.m_objHealthSystem.m_fDamageInflicted, 1, Armor);
    }

    [Fact]
    public void A_synergy_that_fires_once_fires_once_for_the_whole_team()
    {
        Begin("bubbles kawaii");
        SkillInfo row = When(AttributeTrigger.Player_Health_Percentage, Attribute.Player_Health, CalculateBasedOn.Min, 10, Period.Once);
        (row.skill, row.appliedOn, row.triggerPercentage) = (ePassiveSkills.PassiveSkill_1, AppliedOn.Player_Team, 0.5f);
        PassiveSkill first = Give(Own, row), second = Give(Teams.GetPlayer(1), row);
        Own.m_acRobot.m_objHealthSystem.CurrentHealth = 200;
        Run(5);
        Assert.Equal((210f, true, true), (Own.m_acRobot.m_objHealthSystem.m_fCurrentHealth, first.IsPerformedOnce, second.IsPerformedOnce));
    }

    [Fact]
    public void After_a_tag_the_rivals_skills_meet_the_robot_that_has_come_in()
    {
        Begin("bubbles kawaii");
        RobotData gone = Own;
        Give(Other, When(AttributeTrigger.Player_LP, Attribute.Opponent_Damage, CalculateBasedOn.Min, -7));
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Until(() => GameStateMachine.State == GameState.Fight_With_AI);
        PassiveSkills.Instance.OnHitSetState(Rival, eCharacterState.LP1, afterEvent: false);
        Assert.Equal((Power, Power - 7), (gone.m_acRobot.m_objHealthSystem.m_objAPS.Power, Own.m_acRobot.m_objHealthSystem.m_objAPS.Power));
    }

    [Fact]
    public void Whoever_comes_in_turns_its_skills_on_the_rival_that_stands_there()
    {
        Begin("bubbles kawaii", "bubbles kawaii");
        RobotData gone = Other;
        Give(Teams.GetPlayer(1), When(AttributeTrigger.Player_LP, Attribute.Opponent_Damage, CalculateBasedOn.Min, -7));
        foreach (RobotType side in (RobotType[])[RobotType.OPPONENT, RobotType.PLAYER])
        {
            Teams.SwapRobot(side, 1, eCharacterState.GetOut);
            Until(() => GameStateMachine.State == GameState.Fight_With_AI);
        }
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
        Assert.Equal((Power, Power - 7), (gone.m_acRobot.m_objHealthSystem.m_objAPS.Power, Other.m_acRobot.m_objHealthSystem.m_objAPS.Power));
    }

    [Theory]
    [InlineData(ePassiveSkills.PassiveSkill_34, ACHIEVEMENTS.Way_of_the_Robot_X)]
    [InlineData(ePassiveSkills.PassiveSkill_33, ACHIEVEMENTS.Rejuvenate)]
    public void Each_time_that_a_skill_helps_counts_for_its_achievement(ePassiveSkills skill, ACHIEVEMENTS achievement)
    {
        AchievementsController.Init();
        Begin();
        SkillInfo row = When(AttributeTrigger.Player_LP, Attribute.Player_SP_Points, CalculateBasedOn.Min, 2);
        row.skill = skill;
        Give(Own, row);
        for (int times = 1; times <= 2; times++)
        {
            PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
            Assert.Equal(times, AchievementsController.GetAchievementInfo(achievement)!.curPrgress);
        }
    }

    /// <summary>The same skill on the bench waits for its robot's turn.</summary>
    [Fact]
    public void A_knock_out_sets_off_the_skill_of_the_robot_that_is_in_the_ring()
    {
        Begin("bubbles kawaii", "bubbles kawaii");
        SkillInfo row = When(AttributeTrigger.Opponent_Knockdown, Attribute.Player_Damage, CalculateBasedOn.Min, 7);
        (RobotData inRing, RobotData waiting) = (Own, Teams.GetPlayer(1));
        Give(inRing, row);
        Give(waiting, row);
        Rival.m_objHealthSystem.CurrentHealth = 5;
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => Teams.currentOpponenetIndex == 1);
        Assert.Equal((Power + 7, Power), (inRing.m_acRobot.m_objHealthSystem.m_objAPS.Power, waiting.m_acRobot.m_objHealthSystem.m_objAPS.Power));
    }

    [Fact]
    public void A_robot_that_is_brought_back_fights_on_and_keeps_its_skills()
    {
        Begin();
        PassiveSkill skill = Give(Other, When(AttributeTrigger.Player_Knockdown, Attribute.Player_Revive, CalculateBasedOn.Current, 0.5f, Period.Once));
        Rival.m_objHealthSystem.CurrentHealth = 5;
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => Rival.state == eCharacterState.GetUpBack);
        Until(() => Rival.state == eCharacterState.Stance);
        Assert.Equal((Armor / 2, RobotType.OPPONENT, GameState.Fight_With_AI), (Rival.m_objHealthSystem.m_fCurrentHealth, skill.Type, GameStateMachine.State));

        Rival.m_objHealthSystem.CurrentHealth = 5;      // the second time it is over
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => Rival.state == eCharacterState.CorpseBack);
        Assert.Equal(RobotType.NONE, skill.Type);
    }

    /// <summary>The same special twice: the second time both robots have a skill for it.</summary>
    [Theory]
    [InlineData(eCharacterState.SP1, 1)]
    [InlineData(eCharacterState.SP2, 1)]
    [InlineData(eCharacterState.SP3, 0.25f)]        // the team knows it by then
    public void A_skill_for_specials_acts_once_on_each_of_them(eCharacterState special, float secondTime)
    {
        Begin();
        float plain = Perform(special);
        Give(Own, When(AttributeTrigger.Player_SP, Attribute.Player_SP_Points, CalculateBasedOn.Min, 7));
        PassiveSkill shield = Give(Other, When(AttributeTrigger.Opponent_SP, Attribute.Player_Take_SP_Damage, CalculateBasedOn.Current, -0.5f));
        float points = Player.specialMeter.MaxLevel - 100 * (1 + (special - eCharacterState.SP1) / 2);
        Assert.Equal(plain / 2 * secondTime, Perform(special), 0.01f);
        Assert.Equal((points + 7, false), (Player.specialMeter.SpecialPowerPoints, shield.bIsReadyToExecute));
    }

    [Fact]
    public void A_special_is_as_strong_as_whoever_performs_it()
    {
        Begin();
        Order.StandStill();
        float plain = Perform(eCharacterState.SP1);
        Rival.m_objHealthSystem.SetInitialPower(Power / 2);
        Assert.Equal(plain, Perform(eCharacterState.SP1), 2);
        Player.m_objHealthSystem.SetInitialPower(Power / 2);
        Assert.Equal(plain / 2, Perform(eCharacterState.SP1), 2);
    }

    /// <summary>A tougher skin, a harder fist: for the side that has the skill, and for the kind of blow that it names.</summary>
    [Theory]
    [InlineData(AttributeTrigger.Player_HP, Attribute.Opponent_Take_Hit_Damage, false, 0.4f)]
    [InlineData(AttributeTrigger.Opponent_HP, Attribute.Player_Take_Hit_Damage, true, -0.4f)]
    public void A_skill_changes_what_heavy_blows_do(AttributeTrigger trigger, Attribute attribute, bool isRivals, float share)
    {
        Begin();
        (float light, float heavy) = (Strike(eCharacterState.LP1), Strike(eCharacterState.HP1));
        Give(isRivals ? Other : Own, When(trigger, attribute, CalculateBasedOn.Current, share));
        for (int times = 0; times < 2; times++)
        {
            Assert.Equal(light, Strike(eCharacterState.LP1), 2);
            Assert.Equal(heavy * (1 + share), Strike(eCharacterState.HP1), 2);
        }
    }

    /// <summary>What a blow of the player's takes from a rival in full health.</summary>
    float Strike(eCharacterState blow)
    {
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct);
        Player.Node.World = Rival.Node.World - System.Numerics.Vector3.UnitX * 1.62f;
        Rival.m_objHealthSystem.CurrentHealth = Armor;
        Player.SetState(blow, 0);
        Until(() => Rival.state.IsReaction());
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct && Rival.m_objHealthSystem.m_fDamageInflicted == 0);
        return Armor - Rival.m_objHealthSystem.m_fCurrentHealth;
    }

    /// <summary>The way to make a special of one robot stronger.</summary>
    [Fact]
    public void A_skill_adds_damage_to_one_of_the_three_specials()
    {
        Begin();
        Order.StandStill();
        (float first, float second) = (Perform(eCharacterState.SP1), Perform(eCharacterState.SP2));
        Give(Own, When(AttributeTrigger.Player_SP_1, Attribute.Opponent_Take_SP_Damage, CalculateBasedOn.Current, 0.2f));
        Assert.Equal(first * 1.2f, Perform(eCharacterState.SP1), 2);
        Assert.Equal(second, Perform(eCharacterState.SP2), 2);
    }

    [Fact]
    public void What_a_special_does_is_changed_by_one_skill_at_most()
    {
        Begin();
        SkillInfo More(Attribute attribute, float percentage) => When(AttributeTrigger.Always, attribute, CalculateBasedOn.Current, percentage);
        Give(Own, More(Attribute.Opponent_Take_SP_Damage, 0.5f));
        Give(Other, More(Attribute.Player_Take_SP_Damage, -0.5f));
        PassiveSkills.Instance.ProcessAlwaysTriggeredSkills();
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.SP1, afterEvent: false);
        PassiveSkills.Instance.ProcessSPDamage(Player, 100);
        Assert.Equal(50, Rival.m_objHealthSystem.m_fDamageInflicted);
    }

    [Fact]
    public void Under_the_rule_of_specials_only_they_hurt_the_rivals()
    {
        NextFight.Now.Rules = new GameModifier?[(int)eGameModifiers.MAX];
        NextFight.Now.Rules[(int)eGameModifiers.OPPONENT_TEAM_GET_DAMAGE_ON_SP_ONLY] = new();
        Begin();
        foreach (AttributeTrigger trigger in (AttributeTrigger[])[AttributeTrigger.Player_LP, AttributeTrigger.Player_SP])
            Give(Own, When(trigger, Attribute.Opponent_Health, CalculateBasedOn.Min, -90));
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
        Assert.Equal(Armor, Rival.m_objHealthSystem.m_fCurrentHealth);
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.SP1, afterEvent: false);
        Assert.Equal(Armor - 90, Rival.m_objHealthSystem.m_fCurrentHealth);
    }

    /// <summary>What a special of the player's takes from a rival in full health.</summary>
    float Perform(eCharacterState special)
    {
        Rival.m_objHealthSystem.CurrentHealth = Armor;
        Player.specialMeter.FillToMax();
        Player.PerformSpecialMove(special);
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct && Rival.m_objHealthSystem.m_fDamageInflicted == 0);
        return Armor - Rival.m_objHealthSystem.m_fCurrentHealth;
    }
}
