namespace Clankdown.Game;

/// <summary>Shown on the way into the ring: who meets whom, and where.</summary>
static class FightBill
{
    const string Unknown = "game_modifire";

    /// <summary>Shows the bill. Returns false if the way does not lead into a fight.</summary>
    public static bool Show(Node bill, string scene)
    {
        if (!Rings.TryParse(scene, out eArena ring))
            return false;

        (List<RobotCardInfo> players, List<RobotCardInfo> opponents) = InitGame.Fighters();
        bool areKnown = !GameProgressionController.Instance.IsGameModifierPresent(eGameModifiers.OPPONENT_TEAM_HIDDEN);
        bill.Find<Label>("Place").Term = $"{ring}";
        Fill(bill.Find<Grid>("Players/Team"), players, areKnown: true);
        Fill(bill.Find<Grid>("Opponents/Team"), opponents, areKnown);
        return bill.On = players.Count > 0 && opponents.Count > 0;
    }

    static void Fill(Grid team, List<RobotCardInfo> robots, bool areKnown)
    {
        foreach ((int place, Node robot) in team.Node.Children.Index())
        {
            robot.On = place < robots.Count;
            if (!robot.On)
                continue;
            robot.Find<Sprite>("Portrait").Name = areKnown ? $"large-{robots[place].m_eRobotName}" : Unknown;
            robot.Find<Label>("Name").Term = areKnown ? $"{robots[place].m_eRobotName}_name" : "";
        }
        team.Reposition();
    }
}
