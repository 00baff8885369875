using Clankdown.Tools;

namespace Clankdown.Tests;

public sealed class ResultScreenTests : ArenaTest
{
    [Theory]
    [InlineData(0, null)]
    [InlineData(0, Engine.Key.Enter)]
    [InlineData(0, Engine.Key.Escape)]
    [InlineData(int.MaxValue - 1, null)]       // no purse holds more
    public void It_ends_with_what_the_player_has(int points, Key? skip)
    {
        GameInitializer.Initialize();
        Fight(new() { Players = [.. Saved.Game.m_PlayerRobotTeam.Select(robot => $"{robot}")], Opponents = ["razor"] });
        PlayerRobotCardInfo first = (PlayerRobotCardInfo)Fights.Chosen!.Players[0];
        first.CurrentXP = GameCalculation.Instance.GetXpRequiredForLevelUp(2) - Fights.Chosen!.Experience(1, isWon: true);     // a level to the point
        Saved.Wallet.DigiPoint = points;
        Rival.m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        Until(() => Node.Named("nguiWinScreen") != null);
        Node screen = Shown("nguiWinScreen");
        if (skip is { } key)
        {
            Run(80);        // the title is complete
            Assert.False(screen["forwardbtn"].Active);
            Key(key);
            Run(2);
            Assert.True(screen["forwardbtn"].Active);
        }
        Until(() => screen["forwardbtn"].Active);
        Assert.Equal(Teams.Report.m_fFightTime, Teams.Report.Players[0].Seconds, 0.1f);        // nobody has tagged
        string experience = $"0/{GameCalculation.Instance.GetXpRequiredForLevelUp(3)}";
        Assert.Equal(("2", experience), (screen["CardBg1"].All<BigRobotCardHandler>().Single().level!.Text, screen.Find<Label>("xp_info").Text));
        Assert.NoMistakes(ControlCheck.FindDead(screen));
        Assert.Equal($"< [ffffff]{Texts.Number(Saved.Wallet.DigiPoint)}[-]", screen.Find<Label>("total_digi_coins").Text);
    }

    /// <summary>Also after a defeat. Presses in the first second may still be meant for the fight.</summary>
    [Theory]
    [InlineData(true, Engine.Key.Space)]
    [InlineData(false, Engine.Key.Escape)]
    public void Any_press_ends_the_cheer_after_its_first_second(bool isWon, Key key)
    {
        Fight(new() { Players = ["khan"], Opponents = ["bubbles"] });
        (isWon ? Rival : Player).m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        AnimationController winner = isWon ? Player : Rival;
        Until(() => winner.state == eCharacterState.Win, atMost: 900);
        for (int press = 0; press < 15; press++)        // of three steps each
            Key(key);
        Assert.Equal(GameState.Win_Animation, Teams.State);
        Run(30);
        Key(key);
        Assert.Equal((GameState.GameOver, isWon, true), (Teams.State, Teams.Report.IsWon, IsShown("nguiWinScreen")));
        Until(() => IsShown("forwardbtn"));
    }

    [Fact]
    public void An_exhibition_says_where_its_pay_waits_also_to_somebody_who_still_hammers()
    {
        GameInitializer.Initialize();
        Fight(new() { Players = ["khan"], Opponents = ["bubbles"] });
        Teams.Report.Chosen = SampleFights.Make(nameof(ExhibitionFight));
        Rival.m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        Until(() => IsShown("exhibition_pay"));
        Assert.Contains("500", App.Current.Top.Find<Label>("exhibition_pay").Text);
        double came = Clock.Real.Now;
        while (Fights.Running is { IsOver: true })
        {
            Key(Engine.Key.J);
            Touch(0);
            Lift(0);
        }
        Assert.InRange(Clock.Real.Since(came), 1.2, 1.4);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_trial_fight_can_be_fought_again_and_moves_no_career(bool isWon)
    {
        Fight(new() { Players = ["khan"], Opponents = ["bubbles"], Repeats = true });
        RobotCardInfo rival = Teams.Opponents.Fighter.Card;
        (isWon ? Rival : Player).m_objHealthSystem.SetDamageInflicted(10000, eDamageType.passive_lp_hp, bShowDamage: false);
        Until(() => IsShown("forwardbtn"), atMost: 900);
        Press("forwardbtn");
        Until(() => Teams.IsRunning);
        RobotCardInfo again = Teams.Opponents.Fighter.Card;
        Assert.Equal((rival.m_eRobotName, rival.CurrentAPS.Armor), (again.m_eRobotName, again.CurrentAPS.Armor));
        Assert.NotSame(rival, again);
        Assert.Equal(default, Career.Reached);
    }
}
