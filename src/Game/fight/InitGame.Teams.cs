namespace Clankdown.Game;

/// <content>Chooses both teams.</content>
public sealed partial class InitGame
{
    const int Percent = 100;

    void Tag_InstantiateGame()
    {
        if (m_objTagTeamController != null)
            return;

        (List<RobotCardInfo> players, List<RobotCardInfo> opponents) = (NextFight.Now.Players, NextFight.Now.Rivals);
        if (players.Count == 0 || opponents.Count == 0)
        {
            Log.Error($"{App.Current.Scene}: nobody is there to fight");
            App.Current.Load("GameMenu");
            return;
        }
        Log.Debug($"players {players.Count} opponents {opponents.Count}");

        TagTeamController teams = m_objTagTeamController = new TagTeamController(Slots(players, RobotType.PLAYER),
            Slots(opponents, RobotType.OPPONENT), new RingView());
        if (teams.Players.Robots.Count == 0)
        {
            App.Current.Load("GameMenu");
            return;
        }
        teams.InitTeam(PutOneToSleep(teams), 0);
    }

    static List<TagRobotInfo> Slots(List<RobotCardInfo> cards, RobotType side) => [.. cards.Select((card, i) => new TagRobotInfo(i, side, card))];

    /// <summary>Applies the special rule by which one robot of the player sleeps. Returns who begins.</summary>
    static int PutOneToSleep(TagTeamController teams)
    {
        int robots = teams.Players.Robots.Count;
        if (robots < 2 || GameModifier.InForce(eGameModifiers.PLAYER_TEAM_RANDOM_PLAYERS_AVAILABLE) == null)
            return 0;

        int share = Percent / robots;
        int asleep = Math.Clamp((Weights.Draw() - 1) / share, 0, robots - 1);
        teams.Players.Robots[asleep].m_acRobot.m_objHealthSystem.SetInitialHealth(0);
        return asleep == 0 ? teams.GetNextPlayerIndex() : 0;
    }
}
