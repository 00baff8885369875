/*
 * Checks what blows, rules, synergies and buffs do to health and to the special meter. Health,
 * Meter and Lost read the current fighters each time, so they remain right after a new fight or a
 * swap. Settings that shape the teams, such as buffs or the lesson, go into Fights.Chosen before
 * Fight, while Rule is called after it, on the fight that Fight has put there. JabOf calculates
 * the damage of a light blow, and Jab measures a real one.
 */
namespace Clankdown.Tests;

public sealed class HealthAndMeterTests : FightTest
{
    RobotHealthSystem Health => Rival.m_objHealthSystem;
    SpecialPowerMeter Meter => Player.specialMeter;

    /// <summary>What the rival has lost so far.</summary>
    float Lost => LostBy(Rival);


    /// <summary>The result page shows it, rivals keep dents of it, and the advice after a defeat depends on it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(0.5f)]
    public void What_the_player_deals_is_counted(float underRules)
    {
        Fight();
        Rule(SpecialRule.PlayerDamage, underRules);
        Tap();
        Until(() => Health.CurrentHealth < Health.MaxHealth);
        // The report has to match the health really lost, after the rule: at 0.5 it counts half a
        // jab, not a whole one.
        Assert.Equal(Health.MaxHealth - Health.CurrentHealth, Teams.Report.Players[0].DamageDone, 0.01f);
    }

    [Fact]
    public void Blows_in_quick_succession_become_one_number()
    {
        Saved.Settings.ShowsDamage = true;
        Fight();
        // Not shown, so these 100 points must not turn up in any number later.
        Hit(100, isShown: false, thenWait: 60);
        Hit(20, isShown: true, thenWait: 6);
        // Comes 6 steps after the 20 and is added to it, which gives 50. The 10 below comes 15
        // steps after this one and starts a new number.
        Hit(30, isShown: true, thenWait: 15);
        Assert.Equal(["50"], Numbers());
        Hit(10, isShown: true, thenWait: 20);
        Assert.Equal(["10"], Numbers());        // in place of the last one

        static IEnumerable<string> Numbers() => App.Current.Top.All<floatingText>().Select(number => number.Text);

        void Hit(float damage, bool isShown, int thenWait)
        {
            Health.SetDamageInflicted(damage, eDamageType.lp_hp, isShown);
            Run(thenWait);
        }
    }

    [Theory]
    [InlineData(0, 9.4f, false)]
    [InlineData(0, 9.6f, true)]
    [InlineData(8, 1.4f, false)]
    [InlineData(8, 1.6f, true)]
    [InlineData(-3, 12.4f, false)]
    [InlineData(-3, 12.6f, true)]
    [InlineData(10, -5, true)]      // a blow that heals comes too late
    public void A_robots_fight_ends_when_less_than_half_a_point_is_left(float before, float damage, bool dies)
    {
        // What is left is 10 - before - damage: 8 and 1.4 leave 0.6 and the robot lives, 8 and 1.6
        // leave 0.4 and it does not. A negative value heals, so -3 and 12.4 leave 0.6 again. In
        // the last case the first blow takes everything, and healing 5 afterwards changes nothing.
        Fight();
        Health.CurrentHealth = 10;
        Health.SetDamageInflicted(before, eDamageType.passive_lp_hp, bShowDamage: false);
        Health.SetDamageInflicted(damage, eDamageType.passive_lp_hp, bShowDamage: false);
        Assert.Equal(dies, Health.WillDie());
    }

    [Fact]
    public void The_tutorial_harms_only_the_rival_and_not_much()
    {
        // Before Fight, which builds its own fight from the one chosen here.
        Fights.Chosen = Fights.Chosen!.AsLesson();
        Fight();
        // Doubled power shows that the 5 points below do not grow with the strength of the robot.
        Player.m_objHealthSystem.m_objAPS.Power *= 2;
        Player.SetState(eCharacterState.HP3, 0);
        Until(() => Rival.state.IsHitReaction());
        Assert.Equal(5, Lost, 0.01f);
        Assert.Equal((7 * Balance.MeterHitGiven, 0.03f * Balance.MeterHitTaken), (Meter.SpecialPowerPoints, Rival.specialMeter.SpecialPowerPoints));
        Until(() => Rival.state == eCharacterState.Stance);
        Rival.SetState(eCharacterState.HP3, 0);
        Until(() => Player.state.IsHitReaction());
        Assert.Equal(Player.m_objHealthSystem.MaxHealth, Player.m_objHealthSystem.CurrentHealth);
        // Far more than the robot has, and given directly, so that no weak blow can hide a missing
        // protection.
        Player.m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        Assert.False(Player.m_objHealthSystem.WillDie());
    }

    /// <summary>From the first blow on, for the whole team, and as the cards before the fight have shown.</summary>
    [Fact]
    public void Synergies_of_both_teams_are_in_the_strength_of_each_robot()
    {
        SkillInfo powerful = Synergy(PassiveSkills.SkillTarget.Player_Team, PassiveSkills.Attribute.Damage), healthy = Synergy(PassiveSkills.SkillTarget.Player_Team, PassiveSkills.Attribute.Health),
            weakening = Synergy(PassiveSkills.SkillTarget.Opponent_Team, PassiveSkills.Attribute.Damage), wounding = Synergy(PassiveSkills.SkillTarget.Opponent_Team, PassiveSkills.Attribute.Health);
        Fight(Team(powerful), Team(weakening));
        // A bonus of the own team and a malus from the other are multiplied, not added: 0.1 and
        // -0.1 would give 1.1 * 0.9 = 0.99.
        Check(Teams.Players, health: 1, power: (1 + powerful.percentage) * (1 + weakening.percentage));
        Check(Teams.Opponents, health: 1, power: 1);

        Fight(Team(healthy), Team(wounding));
        Check(Teams.Players, health: (1 + healthy.percentage) * (1 + wounding.percentage), power: 1);
        Check(Teams.Opponents, health: 1, power: 1);

        // The same skills with the sides changed: they have to work for the rivals as they do for
        // the player.
        Fight(Team(wounding), Team(healthy));
        Check(Teams.Players, health: 1, power: 1);
        Check(Teams.Opponents, health: (1 + wounding.percentage) * (1 + healthy.percentage), power: 1);

        static SkillInfo Synergy(PassiveSkills.SkillTarget whom, PassiveSkills.Attribute what) =>
            PassiveSkills.Instance.skills.First(info => info.IsInStrength && info.Target == whom && info.attribute == what);

        static string Team(SkillInfo synergy) => string.Join(' ', synergy.robotList);

        static void Check(TagTeam team, float health, float power) => Assert.All(team.Robots, robot =>
        {
            RobotHealthSystem ring = robot.m_objHealthSystem;
            APS card = Fights.Chosen!.StrengthOf(robot.Card);
            // The strength in the ring and the one on the card are compared with the same number,
            // so the two cannot drift apart. Robots waiting outside the ring are included.
            Assert.All([ring.CurrentHealth, ring.MaxHealth, card.Armor], shown => Assert.Equal(Armor * health, shown, 0.01f));
            Assert.All([ring.m_objAPS.Power, card.Power], shown => Assert.Equal(Power * power, shown, 0.01f));
        });
    }

    [Theory]
    [InlineData(SpecialRule.PlayerDamage, 0.5f, 0.5f, 0, 1, 1)]
    [InlineData(SpecialRule.OnlySpecialsHurt, 0, 0, 0, 1, 1)]
    [InlineData(SpecialRule.RivalHealsWhenHit, 3, 1, 3, 1, 1)]
    [InlineData(SpecialRule.MeterSpeed, 2, 1, 0, 2, 2)]
    [InlineData(SpecialRule.PlayerMeterWhenHit, 0.5f, 1, 0, 1, 1)]
    [InlineData(SpecialRule.RivalMeterWhenHit, 3, 1, 0, 1, 3)]
    public void Rules_of_a_ladder_change_what_a_jab_is_worth(SpecialRule rule, float parameter, float share, float healed, float attacker, float hit)
    {
        Fight();
        Rule(rule, parameter);
        Player.SetState(eCharacterState.LP1, 0);
        Until(() => Rival.state.IsHitReaction());
        // share scales the damage and healed is taken off afterwards. With RivalHealsWhenHit at 3
        // the rival loses a jab less 3 points.
        Assert.Equal(share * JabOf(Player) - healed, Lost, 0.01f);
        // The player strikes here, so PlayerMeterWhenHit leaves both meters alone, while
        // RivalMeterWhenHit triples what the rival gets for being hit.
        Assert.Equal((attacker * Balance.MeterHitGiven, hit * Balance.MeterHitTaken),
            (Meter.SpecialPowerPoints, Rival.specialMeter.SpecialPowerPoints));
    }

    /// <summary>What a blow earns its giver is nobody's but the rule's for all.</summary>
    [Theory]
    [InlineData(SpecialRule.MeterSpeed, 2, 2, 2)]
    [InlineData(SpecialRule.PlayerMeterWhenHit, 0.5f, 0.5f, 1)]
    [InlineData(SpecialRule.RivalMeterWhenHit, 3, 1, 1)]
    public void Rules_of_one_side_change_only_what_being_hit_is_worth(SpecialRule rule, float parameter, float player, float rival)
    {
        Fight();
        Rule(rule, parameter);
        Rival.SetState(eCharacterState.LP1, 0);
        Until(() => Player.state.IsHitReaction());
        // Now the player is the one hit: its own rule halves its points, and the rival's rule does
        // nothing, because the rival has given the blow.
        Assert.Equal((player * Balance.MeterHitTaken, rival * Balance.MeterHitGiven), (Meter.SpecialPowerPoints, Rival.specialMeter.SpecialPowerPoints));
    }

    [Fact]
    public void Sections_of_the_meter_are_told_when_they_fill_and_when_all_are_gone()
    {
        Fight();
        List<int> told = [];
        SpecialPowerMeter.LevelChanged.Listeners += level => told.Add((int)level);
        Meter.max_spp = 200;
        // 100 fills a section and 350 is told as the full 200, but 199 fills none. The fall to 150
        // is not told either, only the one to nothing, where -20 counts as 0.
        foreach (int points in (int[])[99, 100, 199, 350, 150, -20])
            Meter.SpecialPowerPoints = points;
        Assert.Equal([0, 100, 200, 0], told);
        // The event is shared by all meters, so this listener would hear the rival's if it were
        // told.
        Rival.specialMeter.FillToMax();        // nobody's business
        Assert.Equal(4, told.Count);
    }

    [Theory]
    [InlineData(30, 3)]
    [InlineData(100, 50)]
    [InlineData(0, 0)]
    public void Stolen_points_arrive_in_full(float stolen, int steps)
    {
        Fight();
        Meter.max_spp = 300;
        Meter.TakeStolen(stolen);
        // Until returns the steps it took. The pace differs: 30 points take 3 steps, 100 take 50,
        // and with 0 there is nothing to wait for.
        Assert.Equal(steps, Until(() => !Meter.IsFilling));
        Assert.Equal(stolen, Meter.SpecialPowerPoints, 0.01f);
    }

    [Theory]
    [InlineData(40, 0, 200)]
    [InlineData(190, 100, 100)]
    public void A_filled_meter_does_not_pay_for_the_special_that_is_used_meanwhile(float before, float used, float after)
    {
        Fight();
        Meter.max_spp = 200;
        Meter.SpecialPowerPoints = before;
        Meter.IncrementSPPToMax();
        Run(10);
        // Filling adds only what was missing when it began: 190 + 10 - 100 = 100. If it aimed at
        // the maximum until the end, the special would be free.
        Meter.SpecialPowerPoints -= used;
        Until(() => !Meter.IsFilling, atMost: 50);
        Assert.Equal(after, Meter.SpecialPowerPoints, 0.5f);
    }

    [Fact]
    public void A_buff_helps_its_own_robot_until_its_time_is_up()
    {
        Fights.Chosen!.Buffs = [eBuffs.DOUBLE_THREAT, eBuffs.NONE, eBuffs.NONE];
        Fight("bubbles kawaii", "mrsmashy");
        float[] jabs = [.. Teams.Players.Robots.Select(robot => JabOf(robot))];
        Saved.Game.IncreaseBuffCardByValue(eBuffs.DOUBLE_THREAT, 2);
        Teams.Buffs.Use();
        Teams.Buffs.Use();        // it is in use already
        // Two copies were added and Use was called twice, but only one is gone.
        Assert.Equal(1, eBuffs.DOUBLE_THREAT.Copies);

        float helped = 1 + Teams.Buffs.Own!.Info.m_fAffectpercentage;
        Assert.Equal(helped * jabs[0], Jab(), 0.01f);
        // The buff stays with the robot that was in the ring when it was used. The second one
        // strikes as before, and the first has its bonus again on its return.
        Teams.SwapRobot(RobotType.PLAYER, 1, eCharacterState.GetOut);
        Assert.Equal(jabs[1], Jab(), 0.01f);
        Teams.SwapRobot(RobotType.PLAYER, 0, eCharacterState.GetOut);
        Assert.Equal(helped * jabs[0], Jab(), 0.01f);
        Until(() => Teams.Buffs.Own!.state == Buff.BuffState.Completed, atMost: (int)(60 * Teams.Buffs.Own!.Info.m_fActiveTime) + 60);
        Assert.Equal(jabs[0], Jab(), 0.01f);
    }

    /// <summary>
    /// NONE stays in the list as the counter-check: the figures must not change with it.
    /// </summary>
    public static TheoryData<eBuffs> Buffs => [.. Enum.GetValues<eBuffs>().Except([eBuffs.FREE_BUFF, eBuffs.MAX_BUFFS])];

    /// <summary>A buff that changes nothing would be money for nothing.</summary>
    [Theory, MemberData(nameof(Buffs))]
    public void Each_buff_changes_a_fight(eBuffs buff)
    {
        Fights.Chosen!.Buffs = [buff];
        // Otherwise the rivals' swaps would be locked for good, and a buff that locks them could
        // change nothing.
        RivalsTag = true;
        Fight();
        Meter.max_spp = 300;
        // Neither empty nor full, so that a buff can be seen to raise or lower either meter.
        Meter.SpecialPowerPoints = Rival.specialMeter.SpecialPowerPoints = 100;
        Player.SetState(eCharacterState.LP1, 0);
        Run(1);
        // A tuple compares by value, so one changed figure is enough to make the two differ.
        var before = Figures();
        Teams.Buffs.Use();
        Run(1);
        Assert.Equal(buff != eBuffs.NONE, Figures() != before);

        (float, float, float, float, float, bool) Figures() =>
            (Lost, Meter.SpecialPowerPoints, Rival.specialMeter.SpecialPowerPoints, Hit.OfBlow(Player, Rival, eCharacterState.LP1), Hit.OfSpecial(Player, Rival, eCharacterState.SP1, inputs: 0, skills: 0), Teams.IsSwapLocked(RobotType.OPPONENT));
    }

    [Theory]
    [InlineData(eBuffs.SP_OVERKILL, false)]
    [InlineData(eBuffs.THUG_WAYS, true)]
    public void Two_buffs_wait_for_points_in_a_meter(eBuffs buff, bool isRivals)
    {
        Fights.Chosen!.Buffs = [buff];
        Fight();
        // The way back to 0 matters too: a buff that was ready has to become unavailable again.
        foreach (float points in (float[])[0, 100, 0])
        {
            (isRivals ? Rival : Player).specialMeter.SpecialPowerPoints = points;
            Run(1);
            Assert.Equal(points > 0 ? Buff.BuffState.Ideal : Buff.BuffState.Deactive, Teams.Buffs.Own!.state);
        }
    }

    static float JabOf(AnimationController robot) => GameCalculation.Instance.GetDamageValue(robot.m_objHealthSystem.m_objAPS.Power, eCharacterState.LP1, bIsOpponentInBlock: false);

    float Jab()
    {
        // Waits for entrances and reactions to end, so that it can follow a swap or another jab
        // directly.
        Until(() => Rival.state == eCharacterState.Stance && Player.state == eCharacterState.Stance);
        Run(30);
        float before = Health.CurrentHealth;
        Player.SetState(eCharacterState.LP1, 0);
        Until(() => Rival.state.IsHitReaction());
        // The difference alone is used, as earlier jabs have already cost the rival health.
        return before - Health.CurrentHealth;
    }
}
