namespace Clankdown.Game;

/// <summary>A team before a fight: a row of cards, with each robot's support cards on the back.</summary>
public sealed class TeamRow(Grid row)
{
    /// <summary>The cards, in the team's order.</summary>
    public List<RobotCardHandler> Cards { get; } = [];

    public List<PrefightSupportCardHandler> Backs { get; } = [];

    public Node Node => row.Node;

    /// <summary>Shows how strong the robots are in this fight.</summary>
    public void Show(ChosenFight fight, IEnumerable<RobotCardInfo> team)
    {
        Clear();
        foreach (RobotCardInfo robot in team)
        {
            Node slot = new("slot", row.Node);
            RobotCardHandler card = robot is PlayerRobotCardInfo own
                ? CardMaker.RobotCard(RobotFace.Own(own), slot) : CardMaker.RivalCard(robot, slot, fight.Rules.ContainsKey(SpecialRule.HiddenRivals));
            if (robot is PlayerRobotCardInfo || !fight.Rules.ContainsKey(SpecialRule.HiddenRivals))
                card.ShowStrength(fight.StrengthOf(robot));
            if (robot.HasSupport)
                card.Glow();
            Cards.Add(card);
            Backs.Add(CardMaker.PrefightSupportCard(robot, slot));
        }
        row.Reposition();
    }

    void Clear()
    {
        Cards.Clear();
        Backs.Clear();
        row.Node.Clear();
    }
}
