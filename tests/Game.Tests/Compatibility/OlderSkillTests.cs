/*
 * Tests skills described in the words of older tables. When turns a trigger, an attribute, a
 * period and a base into a SkillInfo row, Give hands that row to a robot after Begin has started
 * the fight, and a blow or a direct call to PassiveSkills sets it off. The tests then read health,
 * power or special points. Tests that call OnHitSetState themselves announce a blow without
 * waiting for one to land, which keeps the damage of the blow out of the numbers.
 */
using Clankdown.Compatibility;
using static Clankdown.Compatibility.OlderWords;
using Attribute = Clankdown.Compatibility.OlderWords.Attribute;

namespace Clankdown.Tests;

/// <summary>What tables other than the game's may ask of a skill.</summary>
public sealed class OlderSkillTests : SkillTest
{
    /// <summary>
    /// Player_LP_HP is the exception because it also answers to HP1: on the way to HP3 the first
    /// heavy blow has already set it off. The other triggers wait for the blow that is named.
    /// </summary>
    [Theory]
    [InlineData(AttributeTrigger.Player_LP, eCharacterState.LP1, false)]
    [InlineData(AttributeTrigger.Player_LP_HP, eCharacterState.HP3, false)]
    [InlineData(AttributeTrigger.Player_Combos_SP, eCharacterState.HP3, false)]
    [InlineData(AttributeTrigger.Opponent_HP_Combo, eCharacterState.HP2, true)]
    public void A_landed_blow_sets_off_the_skill_that_waits_for_it(AttributeTrigger trigger, eCharacterState blow, bool isRivals) =>
        CheckBlow(When(trigger, Attribute.Player_SP_Points, 50), blow, isRivals, firstIsEnough: trigger == AttributeTrigger.Player_LP_HP);

    [Fact]
    public void A_script_hears_which_skill_had_a_part_in_a_knock_out()
    {
        List<ePassiveSkills> told = [];
        PassiveSkills.OnRobotKnockDown += (beaten, rival, skill) =>
        {
            // The first argument carries no robot here, and the second carries the one that was
            // knocked out, whatever the parameter names suggest.
            Assert.Equal((null, Rival), (beaten?.m_acRobot, rival?.m_acRobot));
            told.Add(skill);
        };
        Begin();
        SkillInfo row = When(AttributeTrigger.Player_HP, Attribute.Player_SP_Points, 1);
        // When leaves the skill unnamed, so it is set here for the event to have something to
        // tell.
        row.skill = ePassiveSkills.PassiveSkill_42;
        Give(Player, row);
        // With 5 health left, the one heavy blow both triggers the skill and knocks the rival out.
        Rival.m_objHealthSystem.CurrentHealth = 5;
        Player.SetState(eCharacterState.HP1, 0);
        Until(() => Rival.Phase == RobotPhase.Out);
        Assert.Equal([ePassiveSkills.PassiveSkill_42], told);
    }

    /// <summary>
    /// A team of one robot is equally close to each of its synergies, so they all come back, in the
    /// order in which the robot lists them.
    /// </summary>
    [Fact]
    public void All_synergies_that_are_equally_close_are_found() =>
        Assert.Equal(eRobotCardName.hazmat.Synergies,
            PassiveSkills.Instance.GetAllMatchingSynergyInfo([eRobotCardName.hazmat]).Select(synergy => synergy.skill));

    /// <summary>
    /// A line names a trigger and then the states that set it off. What counts as a combo differs:
    /// Opponent_LP_Combo takes LP2 and LP4, but Opponent_LP_HP_Combo just LP4 and HP3.
    /// </summary>
    [Fact]
    public void Each_skill_reacts_only_to_its_own_trigger() => CheckTriggers("""
        Player_LP: LP1 LP2 LP4
        Player_LP_HP: LP1 LP2 LP4 HP1 HP2 HP3
        Player_HP: HP1 HP2 HP3
        Player_SP_2: SP2
        Player_SP_3: SP3
        Player_Combos_SP: LP4 HP3 SP1 SP2 SP3
        Opponent_Block: UpperBlockReaction
        Opponent_LP_HP: LP1 LP2 LP4 HP1 HP2 HP3
        Opponent_LP_Combo: LP2 LP4
        Opponent_HP_Combo: HP2 HP3
        Opponent_LP_HP_Combo: LP4 HP3
        Opponent_Combos_SP: LP4 HP3 SP1 SP2 SP3
        """, trigger => When(Enum.Parse<AttributeTrigger>(trigger), Attribute.Player_SP_Points, 1));

    /// <summary>
    /// Power starts at 30, so half of Current gives 45 and minus half of Ingame gives 15. With Min
    /// the number is not a share but plain points: 7 makes 37, and -100 takes health from 590 to
    /// 490. The filled attributes ignore the number and set the points to 100 or 200.
    /// </summary>
    [Theory]
    [InlineData(Attribute.Player_Damage, CalculateBasedOn.Current, 0.5f, "own power 45")]
    [InlineData(Attribute.Opponent_Damage, CalculateBasedOn.Ingame, -0.5f, "other power 15")]
    [InlineData(Attribute.Opponent_Damage, CalculateBasedOn.Max, -0.5f, "other power 30")]       // below 0 it stays
    [InlineData(Attribute.Player_Team_Damage, CalculateBasedOn.Min, 7, "own power 37, bench power 37")]
    [InlineData(Attribute.Player_Health, CalculateBasedOn.Max, 1, "own health 590")]
    [InlineData(Attribute.Opponent_Team_Health, CalculateBasedOn.Min, -100, "other health 490")]
    [InlineData(Attribute.Player_SP_Points, CalculateBasedOn.Current, 1, "own points 100")]
    [InlineData(Attribute.Player_SP_1_Filled, CalculateBasedOn.Current, 0, "own points 100")]
    [InlineData(Attribute.Player_SP_2_Filled, CalculateBasedOn.Current, 0, "own points 200")]
    [InlineData(Attribute.Opponent_Stop_Health_Gain, CalculateBasedOn.Current, 0, "other healing 0")]
    [InlineData(Attribute.Player_Team_Health_Gain, CalculateBasedOn.None, 1, "own healing 8, bench healing 8")]
    public void An_effect_is_a_share_of_its_base(Attribute attribute, CalculateBasedOn basedOn, float by, string expected) =>
        CheckEffect(When(AttributeTrigger.Player_HP, attribute, by, basedOn: basedOn), expected);

    /// <summary>
    /// The counts belong to the course of events that CheckPeriod plays, so they have to be worked
    /// out again if that changes. The periods tied to a player's hit and to an opponent's hit are
    /// counted apart: 5 against 4.
    /// </summary>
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
    public void A_period_says_how_often_a_skill_works_in_its_two_seconds(Period period, int times) => CheckPeriod(When(AttributeTrigger.Player_SP, Attribute.Player_Damage, 0.1f, period, value: 2), times);

    [Fact]
    public void A_skill_adds_to_the_blows_that_trigger_it()
    {
        // Both blows are measured before the skill is given, to have something to compare with.
        Begin();
        (float light, float heavy) = (Strike(eCharacterState.LP1), Strike(eCharacterState.HP1));
        Give(Player, When(AttributeTrigger.Player_LP, Attribute.Opponent_Take_Hit_Damage, 0.5f));
        // The light blow gains half its damage, while the heavy one must stay as it was because
        // the trigger is Player_LP.
        Assert.Equal(light * 1.5f, Strike(eCharacterState.LP1), 2);
        Assert.Equal(heavy, Strike(eCharacterState.HP1), 2);
    }

    [Fact]
    public void Timed_skill_acts_once_per_interval_and_then_ends()
    {
        Begin();
        Give(Player, When(AttributeTrigger.Player_LP, Attribute.Player_SP_Gain, 1, Period.Time, value: 2));
        float usual = Player.specialMeter.unit_spp;
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
        // Being triggered changes nothing yet; the first gain comes after an interval.
        Assert.Equal(usual, Player.specialMeter.unit_spp);

        Clock.Game.Scale = 0.3f;        // slow motion does not stretch it
        // At 60 runs a second, 43 are about 0.7 seconds, enough for one more gain.
        Run(43);
        Assert.Equal(2 * usual, Player.specialMeter.unit_spp, 3);
        Teams.Pause();
        // More than three seconds pass here, longer than the skill lasts, but paused time must not
        // use any of it up.
        Run(200);
        Teams.Resume();
        Run(43);
        Assert.Equal(3 * usual, Player.specialMeter.unit_spp, 3);
        // Without the pause this makes 126 runs, just over the skill's two seconds, so both gains
        // are taken back.
        Run(40);
        Assert.Equal(usual, Player.specialMeter.unit_spp, 3);
    }

    [Fact]
    public void A_skill_that_always_works_makes_the_whole_team_tougher_from_the_start()
    {
        Begin("bubbles kawaii");
        Give(Player, When(AttributeTrigger.Always, Attribute.Player_Team_Health, 0.2f));
        Give(Player, When(AttributeTrigger.Always, Attribute.Player_Team_Damage, 0.1f));
        // Skills that work all the time wait for this moment, so they have to be given before it
        // is heard.
        Teams.Skills.Hear(Player.News(RingMoment.Start));
        // Current health rises along with the maximum; otherwise the team would start the fight
        // already hurt.
        Assert.All(Teams.Players.Robots.Select(robot => robot.m_objHealthSystem),
            health => Assert.Equal((Armor * 1.2f, Armor * 1.2f, Power * 1.1f), (health.MaxHealth, health.CurrentHealth, health.m_objAPS.Power)));
    }

    /// <summary>Nobody is beaten by time alone.</summary>
    [Fact]
    public void Damage_that_goes_on_leaves_the_last_of_the_health()
    {
        Begin();
        // With Min, each interval takes 400 plain points, so repeated turns would go below zero if
        // the health did not stop at 1.
        Give(Player, When(AttributeTrigger.Player_LP, Attribute.Opponent_Health, -400, Period.Time_Interval, value: 1, CalculateBasedOn.Min));
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
        Run(200);
        Assert.Equal((1, true), (Rival.m_objHealthSystem.CurrentHealth, Rival.IsAlive));
    }

    [Fact]
    public void Special_damage_gained_by_a_skill_is_kept_for_the_next_special()
    {
        Begin();
        Give(Player, When(AttributeTrigger.Opponent_LP, Attribute.Player_SP_Damage, 1, Period.Time_Once_On_Opponent_Hit, value: 1));
        PassiveSkills.Instance.OnHitSetState(Rival, eCharacterState.LP1, afterEvent: false);
        Rival.SetState(eCharacterState.LP1, 0);
        Until(() => Player.state == eCharacterState.LP1Reaction);
        // These 90 runs outlast the skill's one second, so the special below comes after the skill
        // itself has ended.
        Run(90);
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP1);
        Assert.InRange(LostBy(Rival), 1, Armor);
    }

    [Fact]
    public void What_a_special_does_is_changed_by_one_skill_at_most()
    {
        Begin();
        SkillInfo More(Attribute attribute, float percentage) => When(AttributeTrigger.Always, attribute, percentage);
        Give(Player, More(Attribute.Opponent_Take_SP_Damage, 0.5f));
        Give(Rival, More(Attribute.Player_Take_SP_Damage, -0.5f));
        // Has to come before the special, as this is what puts the two lasting skills to work.
        PassiveSkills.Instance.ProcessAlwaysTriggeredSkills();
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.SP1, afterEvent: false);
        PassiveSkills.Instance.ProcessSPDamage(Player, 100);
        // Of 100 damage just the rival's halving counts. Both together would give 100 if added or
        // 75 if multiplied, and the player's alone 150.
        Assert.Equal(50, LostBy(Rival));
    }

    [Fact]
    public void Under_the_rule_of_specials_only_they_hurt_the_rivals()
    {
        // The rule is set before the fight begins, so that the fight starts under it.
        Rule(SpecialRule.OnlySpecialsHurt, 0);
        Begin();
        foreach (AttributeTrigger trigger in (AttributeTrigger[])[AttributeTrigger.Player_LP, AttributeTrigger.Player_SP])
            Give(Player, When(trigger, Attribute.Opponent_Health, -90, basedOn: CalculateBasedOn.Min));
        // The same loss of 90 is tied to a light blow and to a special. Announcing the light blow
        // takes nothing, while the special takes its 90 plain points.
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.LP1, afterEvent: false);
        Assert.Equal(Armor, Rival.m_objHealthSystem.CurrentHealth);
        PassiveSkills.Instance.OnHitSetState(Player, eCharacterState.SP1, afterEvent: false);
        Assert.Equal(Armor - 90, Rival.m_objHealthSystem.CurrentHealth);
    }

    /// <summary>A row of an older file.</summary>
    static SkillInfo When(AttributeTrigger trigger, Attribute attribute, float percentage,
        Period period = Period.Permanent, float value = 0, CalculateBasedOn basedOn = CalculateBasedOn.Current)
    {
        SkillInfo row = new() { percentage = percentage, value = value };
        // CopyTo translates the four older words into the row; the two numbers are set directly,
        // as they need no translation.
        new OlderSkillRow(trigger, attribute, period, basedOn).CopyTo(row);
        return row;
    }
}
