/*
 * Tests passive skills in running fights: what sets them off, whom they reach, how long they last
 * and what they do to damage, health and power. Most tests begin a fight, hand a robot a row made
 * by When, cause the trigger and compare health or power with the value before. Land merely tells
 * the skills of a blow, while Strike and Perform play a blow or a special to its end and return
 * the damage. Triggers and targets are named from the owner's side, so for a skill of the rival's
 * "Opponent" means the player.
 */
using Clankdown.Bot;
using static Clankdown.Rules.PassiveSkills;
using Attribute = Clankdown.Rules.PassiveSkills.Attribute;

namespace Clankdown.Tests;

public sealed class SkillTests : SkillTest
{
    /// <summary>
    /// CheckBlow first plays LP1 if the awaited blow is LP2, otherwise HP1. That HP1 is already a
    /// heavy blow, so Player_HP is the one trigger here that needs no second blow. Opponent_LP
    /// ignores it and answers to the LP1 that follows.
    /// </summary>
    [Theory]
    [InlineData(AttributeTrigger.Player_HP, eCharacterState.HP2, false)]
    [InlineData(AttributeTrigger.Player_LP_Combo, eCharacterState.LP2, false)]
    [InlineData(AttributeTrigger.Player_LP_HP_Combo, eCharacterState.LP4, false)]
    [InlineData(AttributeTrigger.Opponent_LP, eCharacterState.LP1, true)]
    public void A_landed_blow_sets_off_the_skill_that_waits_for_it(AttributeTrigger trigger, eCharacterState blow, bool isRivals) =>
        CheckBlow(When(trigger, SkillTarget.Player, Attribute.SP_Points, 50), blow, isRivals, firstIsEnough: trigger == AttributeTrigger.Player_HP);

    /// <summary>
    /// Each line names a trigger and the deeds that set it off, in the order of the list in
    /// CheckTriggers, since the lines are compared as text. LP4 and HP3 end mixed combos, so they
    /// appear under two combo triggers.
    /// </summary>
    [Fact]
    public void Each_skill_reacts_only_to_its_own_trigger() => CheckTriggers("""
        Player_HP: HP1 HP2 HP3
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
        """, trigger => When(Enum.Parse<AttributeTrigger>(trigger), SkillTarget.Player, Attribute.SP_Points, 1));

    /// <summary>
    /// CheckEffect starts with power 30, the player's health at 300 of 590, points at 50, gain at 1
    /// and healing at 4. Shares of health are taken from the full 590: a tenth gives 300 + 59 =
    /// 359, and a whole stops at 590. Points are added as they are, 50 + 20 = 70. Gain and healing
    /// grow by a share of themselves: 1 * (1 + 2) = 3 and 4 * 1.5 = 6.
    /// </summary>
    [Theory]
    [InlineData(SkillTarget.Player, Attribute.Damage, 0.5f, "own power 45")]
    [InlineData(SkillTarget.Opponent, Attribute.Damage, -0.5f, "other power 15")]
    [InlineData(SkillTarget.Opponent, Attribute.Damage, -2, "other power 30")]       // below 0 it stays
    [InlineData(SkillTarget.Player_Team, Attribute.Damage, 0.1f, "own power 33, bench power 33")]
    [InlineData(SkillTarget.Player, Attribute.Health, 0.1f, "own health 359")]
    [InlineData(SkillTarget.Player, Attribute.Health, 1, "own health 590")]
    [InlineData(SkillTarget.Opponent_Team, Attribute.Health, -0.1f, "other health 531")]
    [InlineData(SkillTarget.Player, Attribute.SP_Points, 20, "own points 70")]
    [InlineData(SkillTarget.Opponent, Attribute.SP_Points, -20, "other points 30")]
    [InlineData(SkillTarget.Player, Attribute.SP_Gain, 2, "own gain 3")]
    [InlineData(SkillTarget.Player, Attribute.Health_Gain, 0.5f, "own healing 6")]
    [InlineData(SkillTarget.Player_Team, Attribute.Health_Gain, 1, "own healing 8, bench healing 8")]
    public void An_effect_reaches_those_it_is_meant_for(SkillTarget whom, Attribute attribute, float by, string expected) =>
        CheckEffect(When(AttributeTrigger.Player_HP, whom, attribute, by), expected);

    /// <summary>
    /// The number is how many tenths of power have been added after two specials: 1.2 times the
    /// usual power for 2, and 1.1 for Once, where the second special adds nothing. The heavy blows
    /// in between must not count.
    /// </summary>
    [Theory]
    [InlineData(Period.Permanent, 2)]
    [InlineData(Period.Once, 1)]
    [InlineData(Period.Time_Interval, 2)]
    public void A_period_says_how_often_a_skill_works(Period period, int times) => CheckPeriod(When(AttributeTrigger.Player_SP, SkillTarget.Player, Attribute.Damage, 0.1f, period, value: 2), times);

    /// <summary>Each time by a share of what it had in the beginning, or a long fight would make giants.</summary>
    [Fact]
    public void What_a_skill_gives_again_and_again_adds_up()
    {
        Begin();
        Give(Player, When(AttributeTrigger.Player_HP, SkillTarget.Player, Attribute.Damage, 0.5f));
        // The sum grows evenly, from a power of 30 to 45, 60 and 75. Shares of the current power
        // would give 45, 67.5 and 101.25.
        for (int times = 1; times <= 3; times++)
        {
            Land(Player, eCharacterState.HP1);
            Assert.Equal(Power * (1 + times / 2f), Player.m_objHealthSystem.m_objAPS.Power);
        }
    }

    [Fact]
    public void A_synergy_that_works_once_does_so_for_the_first_of_the_team()
    {
        Begin("bubbles kawaii");
        SkillInfo row = When(AttributeTrigger.Player_Health_Percentage, SkillTarget.Player, Attribute.Health, 0.1f, Period.Once);
        // Half of full health sets it off, and the 200 that Weaken leaves is below half of 590.
        row.triggerPercentage = 0.5f;
        // The skill is made for the team without an owner. Give would tie it to one robot, and its
        // single use could then not be shared.
        Teams.Skills.All.Add(new(row, Teams.Players));
        Assert.Equal(200 + Armor / 10, Weaken());

        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Until(() => Teams.State == GameState.Fight_With_AI);
        // The second robot is just as weak but gets nothing, because the first has used up the
        // skill for both.
        Assert.Equal(200, Weaken());

        // Player is looked up at each call, so after the tag this weakens the robot that has come
        // in. The few steps give the skill time to notice.
        float Weaken()
        {
            Player.m_objHealthSystem.CurrentHealth = 200;
            Run(5);
            return Player.m_objHealthSystem.CurrentHealth;
        }
    }

    [Fact]
    public void After_a_tag_the_rivals_skills_meet_the_robot_that_has_come_in()
    {
        Begin("bubbles kawaii");
        // Kept before the tag, because Player means another robot afterwards.
        AnimationController gone = Player;
        // Given while the first robot still stands there: the target has to be found when the
        // skill is set off, not when it is given.
        Give(Rival, When(AttributeTrigger.Player_HP, SkillTarget.Opponent, Attribute.Damage, -0.5f));
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Until(() => Teams.State == GameState.Fight_With_AI);
        Land(Rival, eCharacterState.HP1);
        Assert.Equal((Power, Power / 2), (gone.m_objHealthSystem.m_objAPS.Power, Player.m_objHealthSystem.m_objAPS.Power));
    }

    [Fact]
    public void Whoever_comes_in_turns_its_skills_on_the_rival_that_stands_there()
    {
        Begin("bubbles kawaii", "bubbles kawaii");
        AnimationController gone = Rival;
        // The owner is still on the bench, and the rival that it will meet is too.
        Give(Teams.Players.Robots[1], When(AttributeTrigger.Player_HP, SkillTarget.Opponent, Attribute.Damage, -0.5f));
        // The rival changes first, so the owner comes in to face a robot that was not in the ring
        // when the skill was given.
        foreach (RobotType side in (RobotType[])[RobotType.OPPONENT, RobotType.PLAYER])
        {
            Teams.SwapRobot(side, 1, eCharacterState.GetOut);
            Until(() => Teams.State == GameState.Fight_With_AI);
        }
        Land(Player, eCharacterState.HP1);
        Assert.Equal((Power, Power / 2), (gone.m_objHealthSystem.m_objAPS.Power, Rival.m_objHealthSystem.m_objAPS.Power));
    }

    [Theory]
    [InlineData(ePassiveSkills.PassiveSkill_34, ACHIEVEMENTS.Way_of_the_Robot_X)]
    [InlineData(ePassiveSkills.PassiveSkill_33, ACHIEVEMENTS.Rejuvenate)]
    public void Each_time_that_a_skill_helps_counts_for_its_achievement(ePassiveSkills skill, ACHIEVEMENTS achievement)
    {
        AchievementsController.Init();
        Begin();
        SkillInfo row = When(AttributeTrigger.Player_HP, SkillTarget.Player, Attribute.SP_Points, 2);
        // The achievement goes by this name of the skill. Trigger and effect are merely a simple
        // way to make it help.
        row.skill = skill;
        Give(Player, row);
        for (int times = 1; times <= 2; times++)
            Land(Player, eCharacterState.HP1);
        // The fight is settled before the progress is read. Two blows have to count as two.
        Teams.Settle(FightEnd.Left);
        Assert.Equal(2, AchievementsController.GetAchievementInfo(achievement)!.curPrgress);
    }

    /// <summary>The same skill on the bench waits for its robot's turn.</summary>
    [Fact]
    public void A_knock_out_sets_off_the_skill_of_the_robot_that_is_in_the_ring()
    {
        Begin("bubbles kawaii", "bubbles kawaii");
        SkillInfo row = When(AttributeTrigger.Opponent_Knockdown, SkillTarget.Player, Attribute.Damage, 0.5f);
        (AnimationController inRing, AnimationController waiting) = (Player, Teams.Players.Robots[1]);
        // Both robots get the same row, so the owner's place in the ring is the one difference
        // between them.
        Give(inRing, row);
        Give(waiting, row);
        // With so little health left, the heavy blow is sure to knock it out. The wait below ends
        // when the second rival has taken its place.
        Rival.m_objHealthSystem.CurrentHealth = 5;
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => Teams.Opponents.Current == 1);
        Assert.Equal((Power * 1.5f, Power), (inRing.m_objHealthSystem.m_objAPS.Power, waiting.m_objHealthSystem.m_objAPS.Power));
    }

    [Fact]
    public void A_robot_that_is_brought_back_fights_on_and_keeps_its_skills()
    {
        Begin();
        // The owner is the rival, so Player_Knockdown means its own fall. Half of full health is
        // what it gets up with.
        PassiveSkill skill = Give(Rival, When(AttributeTrigger.Player_Knockdown, SkillTarget.Player, Attribute.Revive, 0.5f, Period.Once));
        Rival.m_objHealthSystem.CurrentHealth = 5;
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => Rival.state == eCharacterState.GetUpBack);
        Until(() => Rival.state == eCharacterState.Stance);
        // After the first fall the skill still belongs to its side although its one use is spent.
        // It loses its side, as NONE shows below, when the robot is beaten for good.
        Assert.Equal((Armor / 2, RobotType.OPPONENT, GameState.Fight_With_AI), (Rival.m_objHealthSystem.CurrentHealth, skill.Type, Teams.State));

        Rival.m_objHealthSystem.CurrentHealth = 5;      // the second time it is over
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => Rival.state == eCharacterState.CorpseBack);
        Assert.Equal(RobotType.NONE, skill.Type);
    }

    /// <summary>The same special twice: the second time both robots have a skill for it.</summary>
    [Theory]
    [InlineData(eCharacterState.SP1)]
    [InlineData(eCharacterState.SP2)]
    [InlineData(eCharacterState.SP3)]
    public void A_skill_for_specials_acts_once_on_each_of_them(eCharacterState special)
    {
        float secondTime = special == eCharacterState.SP3 ? Balance.ThirdSpecialAgain : 1;      // the team knows it by then
        Begin();
        // Measured before either skill is given, as the measure for the second time.
        float plain = Perform(special);
        Give(Player, When(AttributeTrigger.Player_SP, SkillTarget.Player, Attribute.SP_Points, 7));
        PassiveSkill shield = Give(Rival, When(AttributeTrigger.Opponent_SP, SkillTarget.Player, Attribute.Take_SP_Damage, -0.5f));
        // Perform fills the meter before the special, so what remains is the maximum less the
        // price, which is 100 for SP1. The skill must add its 7 points once to that, not once for
        // each hit.
        float points = Player.specialMeter.max_spp - 100 * (1 + (special - eCharacterState.SP1) / 2);
        Assert.Equal(plain / 2 * secondTime, Perform(special), 0.01f);
        // AwaitsDamage must be false again, or the shield would also soften something that comes
        // after the special.
        Assert.Equal((points + 7, false), (Player.specialMeter.SpecialPowerPoints, shield.AwaitsDamage));
    }

    [Fact]
    public void A_special_is_as_strong_as_whoever_performs_it()
    {
        Begin();
        Order.StandStill();
        float plain = Perform(eCharacterState.SP1);
        // The one who is hit is weakened first and stays so. The last measurement therefore
        // differs from the second in the player's power alone.
        Rival.m_objHealthSystem.SetInitialPower(Power / 2);
        Assert.Equal(plain, Perform(eCharacterState.SP1), 2);
        Player.m_objHealthSystem.SetInitialPower(Power / 2);
        Assert.Equal(plain / 2, Perform(eCharacterState.SP1), 2);
    }

    /// <summary>A tougher skin, a harder fist: for the side that has the skill, and for the kind of blow that it names.</summary>
    [Theory]
    [InlineData(AttributeTrigger.Player_HP, SkillTarget.Opponent, Attribute.Take_Hit_Damage, false, 0.4f)]
    [InlineData(AttributeTrigger.Opponent_HP, SkillTarget.Player, Attribute.Take_Hit_Damage, true, -0.4f)]
    public void A_skill_changes_what_heavy_blows_do(AttributeTrigger trigger, SkillTarget whom, Attribute attribute, bool isRivals, float share)
    {
        Begin();
        (float light, float heavy) = (Strike(eCharacterState.LP1), Strike(eCharacterState.HP1));
        // The same change from two sides: the player's skill makes the rival softer, 1.4 times the
        // damage, or the rival's own skill makes it tougher, 0.6 times.
        Give(isRivals ? Rival : Player, When(trigger, whom, attribute, share));
        // The second round shows that the share does not add up from blow to blow, and that a
        // heavy blow leaves nothing behind for the light one after it.
        for (int times = 0; times < 2; times++)
        {
            Assert.Equal(light, Strike(eCharacterState.LP1), 2);
            Assert.Equal(heavy * (1 + share), Strike(eCharacterState.HP1), 2);
        }
    }

    /// <summary>By what it foresees, a rival plans its counters.</summary>
    [Fact]
    public void A_foreseen_blow_does_what_it_will_do_also_when_a_skill_is_used_up()
    {
        Begin();
        Give(Player, When(AttributeTrigger.Player_HP, SkillTarget.Opponent, Attribute.Take_Hit_Damage, 0.4f, Period.Once));
        // The arguments are evaluated from left to right, so the forecast is made before the blow.
        // The first time it must include the skill without using it up, the second time it must
        // leave it out.
        for (int times = 0; times < 2; times++)
            Assert.Equal(Hit.OfBlow(Player, Rival, eCharacterState.HP1), Strike(eCharacterState.HP1), 2);
    }

    /// <summary>A robot with less health than the blow would usually take survives behind a thick skin; one with more falls if it is soft.</summary>
    [Theory]
    [InlineData(eCharacterState.HP1, 0.8f, -0.5f, RobotPhase.Standing)]
    [InlineData(eCharacterState.HP3, 0.8f, -0.5f, RobotPhase.Standing)]
    [InlineData(eCharacterState.SP1, 0.8f, -0.5f, RobotPhase.Standing)]
    [InlineData(eCharacterState.HP1, 1.2f, 0.5f, RobotPhase.Falling)]
    [InlineData(eCharacterState.HP3, 1.2f, 0.5f, RobotPhase.Falling)]
    [InlineData(eCharacterState.SP1, 1.2f, 0.5f, RobotPhase.Doomed)]
    public void A_skill_also_changes_the_last_blow(eCharacterState move, float health, float share, RobotPhase expected)
    {
        Begin();
        Order.StandStill();
        bool isSpecial = move.IsSpecial();
        // The usual damage is measured before the skill is there. If it is 50, a robot with 40
        // loses 25 to the blow and stands, and one with 60 loses 75 and falls.
        float usual = isSpecial ? Perform(move) : Strike(move);
        Give(Rival, isSpecial
            ? When(AttributeTrigger.Opponent_SP, SkillTarget.Player, Attribute.Take_SP_Damage, share)
            : When(AttributeTrigger.Opponent_HP, SkillTarget.Player, Attribute.Take_Hit_Damage, share));
        Rival.m_objHealthSystem.CurrentHealth = health * usual;
        // The measurement above may have spent the meter and moved the robots, so both are put
        // right before the last blow.
        Player.specialMeter.FillToMax();
        Player.Node.World = Rival.Node.World - System.Numerics.Vector3.UnitX * 1.62f;
        if (isSpecial)
            Player.Special.Try(move);
        else
            Player.SetState(move, 0);
        // The phase is read as soon as the damage is done. A special is still going on then, so
        // its victim is Doomed and not yet Falling.
        Until(() => Rival.m_objHealthSystem.CurrentHealth < health * usual);
        Assert.Equal(expected, Rival.Phase);
    }

    /// <summary>For the achievement.</summary>
    [Fact]
    public void A_skill_that_strengthens_the_last_blow_has_a_part_in_the_knock_out()
    {
        Begin();
        SkillInfo row = When(AttributeTrigger.Player_HP, SkillTarget.Opponent, Attribute.Take_Hit_Damage, 0.5f);
        // The report lists skills by this name, so the row needs one.
        row.skill = ePassiveSkills.PassiveSkill_42;
        Give(Player, row);
        Rival.m_objHealthSystem.CurrentHealth = 5;
        Player.SetState(eCharacterState.HP1, 0);
        Until(() => Rival.Phase == RobotPhase.Out);
        Assert.Equal([ePassiveSkills.PassiveSkill_42], Teams.Report.KnockOutSkills);
    }

    /// <summary>The way to make a special of one robot stronger.</summary>
    [Fact]
    public void A_skill_adds_damage_to_one_of_the_three_specials()
    {
        Begin();
        Order.StandStill();
        (float first, float second) = (Perform(eCharacterState.SP1), Perform(eCharacterState.SP2));
        Give(Player, When(AttributeTrigger.Player_SP_1, SkillTarget.Opponent, Attribute.Take_SP_Damage, 0.2f));
        Assert.Equal(first * 1.2f, Perform(eCharacterState.SP1), 2);
        // The second special comes after one that set off the skill, so this also shows that
        // nothing of the bonus is left over.
        Assert.Equal(second, Perform(eCharacterState.SP2), 2);
    }

    /// <summary>What a special of the player's takes from a rival in full health.</summary>
    float Perform(eCharacterState special)
    {
        // Full health and a full meter make each call independent of the one before. The meter is
        // left as the special leaves it.
        Rival.m_objHealthSystem.CurrentHealth = Armor;
        Player.specialMeter.FillToMax();
        Player.Special.Try(special);
        // A special can hurt more than once, so the damage is read when both robots are ready
        // again.
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct);
        return Armor - Rival.m_objHealthSystem.CurrentHealth;
    }
}
