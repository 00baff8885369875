namespace Clankdown.Game;

/// <summary>The poster on the loading screen before a fight: who meets whom, and where.</summary>
static class FightPoster
{
    const string Unknown = "game_modifire";

    public static void Show(Node poster, ChosenFight fight)
    {
        poster.Find<Label>("Place").Term = poster.Find<Sprite>("Ring").Name = $"{fight.Arena}";
        Fill(poster["Players"], fight.Players, areKnown: true);
        Fill(poster["Opponents"], fight.Rivals, areKnown: !fight.Rules.ContainsKey(SpecialRule.HiddenRivals));
        poster.On = true;
    }

    /// <summary>A team stands side by side; a robot that fights alone fills the poster.</summary>
    static void Fill(Node side, IReadOnlyList<RobotCardInfo> robots, bool areKnown)
    {
        Node star = side["Star"];
        Grid team = side.Find<Grid>("Team");
        star.On = robots.Count == 1;
        team.Node.On = !star.On;
        if (star.On)
            Show(star, robots[0], areKnown);
        foreach ((int place, Node robot) in team.Node.Children.Index())
        {
            robot.On = place < robots.Count;
            if (robot.On)
                Show(robot, robots[place], areKnown);
        }
        team.Reposition();
    }

    static void Show(Node node, RobotCardInfo robot, bool isKnown)
    {
        node.Find<Sprite>("Portrait").Name = isKnown ? $"large-{robot.m_eRobotName}" : Unknown;
        node.Find<Label>("Name").Term = isKnown ? robot.m_eRobotName.NameTerm : "";
    }
}
