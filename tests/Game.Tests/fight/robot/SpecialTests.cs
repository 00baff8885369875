namespace Clankdown.Tests;

public sealed class SpecialTests : FightTest
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0, 40)]
    [InlineData(1, 40)]
    public void Rapid_input_makes_a_special_stronger(int special, int inputs)
    {
        Start();
        Player.Special.Try(StateGroups.Specials[special]);
        Assert.Equal((StateGroups.Specials[special], eCharacterState.SP1Reaction + special), (Player.state, Rival.state));
        Assert.Equal(200 - 100 * special, Player.specialMeter.SpecialPowerPoints);

        Until(() => Teams.QuickTime.IsRunning);
        Assert.InRange(Player.CurrentAnimSpeed, 0.1f, 0.9f);
        float factor = inputs > 0 ? Strongest : 1;
        for (; inputs > 0; inputs--)
        {
            Teams.Input.AddInputToBuffer(Teams.QuickTime.CurrentCode);
            Run(1);
        }
        Until(() => LostBy(Rival) > 0);
        Assert.Equal(factor * Least(special), LostBy(Rival), 0.01f);

        Until(() => Player.state == eCharacterState.Stance);
        Assert.Equal((Player.Footwork.Home.X, Player.Footwork.Home.Z), (Player.Node.World.X, Player.Node.World.Z));
        Assert.Equal(Player.Footwork.SafeDistance, Distance, 0.01f);
        Until(() => Rival.state.IsGetUp());
        Tap();
        Until(() => Player.state == eCharacterState.LP1, atMost: 3);        // the player can act again
    }

    [Fact]
    public void Only_the_player_s_own_specials_are_counted()
    {
        Start();
        Rival.Special.Try(eCharacterState.SP1);
        Assert.Equal(0, Teams.Report.Specials);
        Until(() => Player.bIsReadyToAct);
        Player.Special.Try(eCharacterState.SP1);
        Assert.Equal(1, Teams.Report.Specials);
    }

    [Theory]
    [InlineData(0.01f, 1)]
    [InlineData(1, 0)]
    public void A_third_special_counts_as_an_assault_if_it_knocks_out(float health, int assaults)
    {
        Start();
        Rival.m_objHealthSystem.CurrentHealth = health * Rival.m_objHealthSystem.MaxHealth;
        Player.Special.Try(eCharacterState.SP3);
        Until(() => Player.bIsReadyToAct && (Rival.bIsReadyToAct || Rival.state == eCharacterState.CorpseBack));
        Assert.Equal(assaults, Teams.Report.Done(RingMoment.KnockedOut).Count(last => last.Move == eCharacterState.SP3));
    }

    [Fact]
    public void A_rival_that_guards_a_special_takes_a_share_of_it()
    {
        Start();
        Player.Special.Try(eCharacterState.SP1);
        Until(() => Teams.QuickTime.IsRunning);
        Rival.ShareOfSpecial = 0.25f;
        Until(() => LostBy(Rival) > 0);
        Assert.Equal(0.25f * Least(0), LostBy(Rival), 0.01f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    public void Rapid_input_softens_the_special_of_a_rival(int inputs)
    {
        Start();
        Rival.Special.Try(eCharacterState.SP1);
        Until(() => Teams.QuickTime.IsRunning);
        float factor = inputs > 0 ? 1 : Strongest;
        for (; inputs > 0; inputs--)
        {
            Tap();
            Run(1);
        }
        Until(() => LostBy(Player) > 0);
        Assert.Equal(factor * Least(0), LostBy(Player), 0.01f);
        Assert.Equal(factor > 1, Teams.Report.Suffered(RingMoment.QuickTime).Single().Share == 0);          // whoever loses is told
    }

    [Fact]
    public void The_third_special_asks_for_nothing()
    {
        Start();
        Player.Special.Try(eCharacterState.SP3);
        Assert.Equal(Least(2), LostBy(Rival), 0.01f);
        Assert.Equal((0f, SpecialPowerMeter.Section + 2 * Balance.MeterSpecialTaken),
            (Player.specialMeter.SpecialPowerPoints, Rival.specialMeter.SpecialPowerPoints));
        Until(() => Player.state == eCharacterState.Stance);

        Until(() => Rival.bIsReadyToAct);
        Rival.m_objHealthSystem.CurrentHealth = Rival.m_objHealthSystem.MaxHealth;
        Player.specialMeter.FillToMax();
        Player.Special.Try(eCharacterState.SP3);
        Assert.Equal(Least(2) * Balance.ThirdSpecialAgain, LostBy(Rival), 0.01f);       // they know it by now
    }

    [Fact]
    public void A_rival_s_third_special_takes_no_more_than_a_share_of_a_robot_s_full_health()
    {
        Start();
        Rival.m_objHealthSystem.SetInitialPower(100 * Power);
        Rival.Special.Try(eCharacterState.SP3);
        Assert.Equal(Balance.RivalSpecialMost * Player.m_objHealthSystem.MaxHealth, LostBy(Player), 0.01f);
    }

    [Fact]
    public void The_number_of_a_special_tells_all_that_it_has_done()
    {
        Fights.Chosen!.Buffs = [eBuffs.SP_OVERKILL];
        Start();
        Teams.Buffs.Own!.state = Buff.BuffState.Active;
        RobotHealthSystem hurt = Rival.m_objHealthSystem;
        hurt.SetInitialHealth(100 * Power);
        Player.Special.Try(eCharacterState.SP3);
        Assert.Equal((1 + Teams.Buffs.Own!.Info.m_fAffectpercentage) * Least(2), hurt.m_fDamageTakenInSpMove, 1f);
        Assert.Equal(hurt.MaxHealth - hurt.CurrentHealth, hurt.m_fDamageTakenInSpMove, 0.01f);
    }

    [Fact]
    public void A_rival_that_is_still_getting_up_cannot_be_thrown_down_by_a_special()
    {
        Start();
        Rival.SetState(eCharacterState.GetUpBack, 0);
        Run(2);
        Player.Special.Try(eCharacterState.SP1);
        Assert.Equal(eCharacterState.Stance, Player.state);
        Until(() => Rival.bIsReadyToAct);
        Player.Special.Try(eCharacterState.SP1);
        Assert.Equal(eCharacterState.SP1, Player.state);
    }

    [Fact]
    public void A_pause_holds_the_event()
    {
        Start();
        int usual = Length(pause: 0);
        Until(() => Player.bIsReadyToAct && Rival.bIsReadyToAct);
        Assert.InRange(Length(pause: 300), usual - 2, usual + 2);

        int Length(int pause)
        {
            Player.Special.Try(eCharacterState.SP1);
            Until(() => Teams.QuickTime.IsRunning);
            Teams.Pause();
            Run(pause);
            Teams.Resume();
            return Until(() => !Teams.QuickTime.IsActive);
        }
    }

    [Fact]
    public void A_state_without_frame_data_is_refused()
    {
        Fight();
        Player.animInfoList[(int)eCharacterState.SP2Reaction] = null;
        ExpectedErrors.Add("has no frame data for SP2Reaction");
        Player.SetState(eCharacterState.SP2Reaction, 0);
        Assert.Equal(eCharacterState.Stance, Player.state);
    }

    /// <summary>What a special of both robots does when nobody presses anything.</summary>
    static float Least(int special) =>
        Power * GameCalculation.Instance.GetSP_MinMaxDamage(1, eSpecialPowerType.SP_1 + special, 1)[0];

    /// <summary>How many times that the inputs can make of it.</summary>
    static float Strongest => Balance.PerfectSpecial;

    void Start()
    {
        Fight();
        Player.specialMeter.max_spp = Rival.specialMeter.max_spp = 300;
        Player.specialMeter.FillToMax();
        Rival.specialMeter.SpecialPowerPoints = SpecialPowerMeter.Section;
    }
}
