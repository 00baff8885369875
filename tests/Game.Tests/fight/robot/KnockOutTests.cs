namespace Clankdown.Tests;

public sealed class KnockOutTests : FightTest
{
    [Theory]
    [InlineData(RobotType.PLAYER)]
    [InlineData(RobotType.OPPONENT)]
    public void The_next_robot_takes_the_place_of_a_beaten_one(RobotType side)
    {
        Fight("bubbles kawaii", "bubbles kawaii");
        AnimationController beaten = Of(side), winner = beaten.Rival;
        beaten.m_objHealthSystem.CurrentHealth = 5;
        winner.SetState(eCharacterState.LP1, 0);
        Until(() => beaten.state == eCharacterState.FallDown);
        Assert.Equal(0.3f, beaten.CurrentAnimSpeed);

        Until(() => Of(side) != beaten);
        Assert.Equal((eCharacterState.GetOutBack, eCharacterState.GetIn, GameState.GetIn_GetOut), (beaten.state, Of(side).state, Teams.State));
        for (int i = 0; i < 120; i++)
        {
            Tap();      // who leaves hears nothing any more
            Run(1);
        }
        Assert.Equal((false, GameState.Fight_With_AI), (beaten.Node.Active, Teams.State));
        Assert.Equal((winner, Of(side)), (Of(side).Rival, winner.Rival));
        Assert.InRange(Distance, 1.4f, 2.2f);
    }

    [Theory]
    [InlineData(RobotType.PLAYER, FightEnd.Lost)]
    [InlineData(RobotType.OPPONENT, FightEnd.Won)]
    public void The_last_one_lies_still_and_the_other_side_has_won(RobotType side, FightEnd end)
    {
        FightEnd? result = null;
        Fight();
        QuestTarget.HappenedInRing.Listeners += (fight, news) => result = news.At == RingMoment.End ? fight.End : result;
        AnimationController beaten = Of(side), winner = beaten.Rival;
        beaten.m_objHealthSystem.CurrentHealth = 5;
        winner.SetState(eCharacterState.HP3, 0);
        Until(() => beaten.state == eCharacterState.FallBackReaction);
        Until(() => beaten.state == eCharacterState.CorpseBack);
        Until(() => winner.state == eCharacterState.Win);
        Until(() => Teams.IsOver);
        Assert.Equal(end, result);
        Assert.Equal((eCharacterState[])(side == RobotType.OPPONENT ? [eCharacterState.HP3] : []), Teams.Report.Done(RingMoment.KnockedOut).Select(last => last.Move));
    }

    [Theory]
    [InlineData(RobotType.PLAYER)]
    [InlineData(RobotType.OPPONENT)]
    public void Nobody_cheers_before_the_last_one_lies_still_whatever_took_its_health(RobotType side)
    {
        Fight();
        AnimationController beaten = Of(side);
        beaten.m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        Until(() => beaten.Rival.state == eCharacterState.Win);
        Assert.Equal((eCharacterState.CorpseBack, RobotPhase.Out), (beaten.state, beaten.Phase));
        beaten.SetState(eCharacterState.GetUpBack, 0);
        Assert.Equal((eCharacterState.CorpseBack, GameState.Win_Animation), (beaten.state, Teams.State));
    }

    [Theory]
    [InlineData("bubbles kawaii", "bubbles kawaii", FightEnd.None)]
    [InlineData("bubbles kawaii", "bubbles", FightEnd.Won)]
    [InlineData("bubbles", "bubbles kawaii", FightEnd.Lost)]
    [InlineData("bubbles", "bubbles", FightEnd.Lost)]      // who lies still first
    public void Both_robots_can_be_knocked_out_in_the_same_step(string players, string opponents, FightEnd end)
    {
        Fight(players, opponents);
        AnimationController player = Player, rival = Rival;
        player.m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        rival.m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        if (end == FightEnd.None)
        {
            Until(() => Player != player && Rival != rival);
            Until(() => Player.state == eCharacterState.Stance && Rival.state == eCharacterState.Stance && Teams.State == GameState.Fight_With_AI);
            Assert.InRange(Distance, 1.4f, 2.2f);
            Tap();
            Until(() => Rival.state == eCharacterState.LP1Reaction, atMost: 15);
        }
        else
        {
            Until(() => Teams.IsOver, atMost: 1500);
            Assert.Equal(end, Teams.Report.End);
        }
    }

    [Fact]
    public void A_blow_that_throws_the_rival_out_asks_for_no_further_one()
    {
        Fight("bubbles", "bubbles kawaii");
        AnimationController beaten = Rival;
        Player.SetState(eCharacterState.LP3, 0);
        beaten.m_objHealthSystem.CurrentHealth = 5;
        Until(() => beaten.state == eCharacterState.FallDown);
        Run(10);
        Assert.Equal((eCharacterState.FallDown, 0.3f, Player.DefaultAnimSpeed), (beaten.state, beaten.CurrentAnimSpeed, Player.CurrentAnimSpeed));
        Until(() => Rival != beaten || Teams.QuickTime.IsActive);
        Assert.False(Teams.QuickTime.IsActive);
        Until(() => Teams.State == GameState.Fight_With_AI);
        Until(() => Player.state == eCharacterState.Stance);
        Tap();
        Until(() => Player.state == eCharacterState.LP1, atMost: 3);
    }

    /// <summary>The rival has so much health, counted in jabs.</summary>
    [Theory]
    [InlineData(SpecialRule.RivalHealsWhenHit, 3, 0.99f, false)]
    [InlineData(SpecialRule.PlayerDamage, 0.5f, 0.9f, false)]
    [InlineData(SpecialRule.PlayerDamage, 1.5f, 1.2f, true)]
    [InlineData(SpecialRule.PlayerDamage, 1.5f, 1.6f, false)]
    public void Whoever_is_called_knocked_out_does_not_get_up_again(SpecialRule rule, float value, float jabs, bool falls)
    {
        Fight();
        Rule(rule, value);
        RobotHealthSystem health = Rival.m_objHealthSystem;
        health.CurrentHealth = jabs * GameCalculation.Instance.GetDamageValue(Player.m_objHealthSystem.m_objAPS.Power, eCharacterState.LP1, bIsOpponentInBlock: false);
        Player.SetState(eCharacterState.LP1, 0);
        Until(() => Rival.state != eCharacterState.Stance);
        Assert.Equal((falls ? eCharacterState.FallDown : eCharacterState.LP1Reaction, falls), (Rival.state, health.WillDie()));
    }

    /// <summary>The blows of a team grow with each of its robots that lies on the floor, and nobody else's do.</summary>
    [Theory]
    [InlineData(RobotType.PLAYER, 1.5f)]
    [InlineData(RobotType.OPPONENT, 1)]
    public void Rule_of_the_fallen_makes_a_team_strike_harder_for_each_beaten_robot(RobotType side, float factor)
    {
        Fight("bubbles kawaii", "bubbles kawaii");
        Rule(SpecialRule.StrengthPerBeaten, 1.5f);
        float before = Jab();
        Teams.Team(side).Robots[1].m_objHealthSystem.CurrentHealth = 0;
        Assert.Equal(factor * before, Jab(), 0.01f);

        float Jab()
        {
            Until(() => Player.state == eCharacterState.Stance && Rival.state == eCharacterState.Stance);
            float health = Rival.m_objHealthSystem.CurrentHealth;
            Player.SetState(eCharacterState.LP1, 0);
            Until(() => Rival.state.IsHitReaction());
            return health - Rival.m_objHealthSystem.CurrentHealth;
        }
    }

    [Theory]
    [InlineData(RobotType.OPPONENT, eCharacterState.HP3, eCharacterState.FallBackReaction)]
    [InlineData(RobotType.OPPONENT, eCharacterState.LP1, eCharacterState.LP1Reaction)]
    [InlineData(RobotType.PLAYER, eCharacterState.LP1, eCharacterState.LP1Reaction)]
    public void A_knock_out_counts_once_and_for_the_blow_that_did_it(RobotType side, eCharacterState blow, eCharacterState taken)
    {
        Fight("bubbles kawaii", "bubbles kawaii");
        List<eCharacterState> told = [];
        QuestTarget.HappenedInRing.Listeners += (_, news) => told.AddRange(news.At == RingMoment.KnockedOut ? [news.Move] : []);
        AnimationController beaten = Of(side), winner = beaten.Rival;
        beaten.m_objHealthSystem.CurrentHealth = 5 + GameCalculation.Instance.GetDamageValue(winner.m_objHealthSystem.m_objAPS.Power, eCharacterState.LP1, bIsOpponentInBlock: false);
        winner.SetState(blow, 0);
        Until(() => beaten.state == taken);
        beaten.m_objHealthSystem.SetDamageInflicted(10, eDamageType.passive_lp_hp, bShowDamage: false);      // what a skill adds to the blow
        Until(() => winner.bIsReadyToAct);
        if (blow == eCharacterState.HP3)
            winner.SetState(eCharacterState.LP1, 0);
        Until(() => Of(side) != beaten);
        Assert.Equal([blow], told);
        Assert.Equal((eCharacterState[])(side == RobotType.OPPONENT ? [blow] : []), Teams.Report.Done(RingMoment.KnockedOut).Select(last => last.Move));
    }

    [Theory]
    [InlineData(RobotType.PLAYER)]
    [InlineData(RobotType.OPPONENT)]
    public void Nobody_begins_a_special_while_either_robot_is_about_to_fall(RobotType doomed)
    {
        Fight("bubbles kawaii", "bubbles kawaii");
        Player.specialMeter.FillToMax();
        Of(doomed).m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        Player.Special.Try(eCharacterState.SP1);
        Assert.Equal((eCharacterState.Stance, eCharacterState.Stance), (Player.state, Rival.state));
    }

    AnimationController Of(RobotType side) => side == RobotType.PLAYER ? Player : Rival;
}
