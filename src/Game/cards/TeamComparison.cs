namespace Clankdown.Game;

/// <summary>How much stronger or weaker three robots would be than the player's team, with the synergies of both.</summary>
static class TeamComparison
{
    public static void Show(Label label, List<eRobotCardName> robots)
    {
        APS old = SumOf([.. Saved.Game.m_PlayerRobotTeam]);
        APS planned = SumOf(robots);
        int power = (int)MathF.Round(planned.Power - old.Power);
        int health = (int)MathF.Round(planned.Armor - old.Armor);
        string powerText = RobotCardHandler.DamageText($"{power:+0;-0;0}");
        string healthText = RobotCardHandler.HealthText($"{health:+0;-0;0}");
        label.Node.On = power != 0 || health != 0;
        label.Term = $"ui_against_team|{powerText}|{healthText}";
    }

    /// <summary>Robots that the player lacks count as new ones.</summary>
    static APS SumOf(List<eRobotCardName> team)
    {
        List<RobotCardInfo> cards = team.ConvertAll(robot => robot.Card ?? new RobotCardInfo(robot));
        return cards.Select(robot => cards.StrengthOf(robot)).Aggregate(new APS(), (sum, robot) => sum + robot);
    }
}
