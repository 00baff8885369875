namespace Clankdown.Rules;

/// <summary>
/// For gold the player's weaker robots become as strong as their rivals, for one fight, and lose nothing of what they have more of.
/// The strongest of both sides are compared, then the next.
/// </summary>
public sealed class EqualChances
{
    /// <summary>What the player can get for this fight.</summary>
    /// <param name="costs">For one, two and three robots, in gold.</param>
    public EqualChances(ChosenFight fight, int[] costs)
    {
        foreach (var ((robot, own), (_, rivals)) in Strongest(fight.Players).Zip(Strongest(fight.Rivals)))
            if (own.Stats < rivals.Stats)
                Gains[robot] = new(Math.Max(rivals.Armor - own.Armor, 0), Math.Max(rivals.Power - own.Power, 0));
        Cost = Gains.Count == 0 ? 0 : costs[Gains.Count - 1];

        IEnumerable<(RobotCardInfo Robot, APS Strength)> Strongest(IEnumerable<RobotCardInfo> team) =>
            team.Select(robot => (Robot: robot, Strength: fight.StrengthOf(robot))).OrderByDescending(one => one.Strength.Stats);
    }

    /// <summary>The robots that become stronger, and by how much.</summary>
    public Dictionary<RobotCardInfo, APS> Gains { get; } = [];

    /// <summary>The price, in gold. The player pays it when the fight begins.</summary>
    public int Cost { get; }
}
