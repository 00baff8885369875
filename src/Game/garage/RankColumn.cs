namespace Clankdown.Game;

/// <summary>A robot's rank, damage and health, one below the other.</summary>
sealed class RankColumn(Node node)
{
    readonly Label _rank = node.Find<Label>("0_rank_value");
    readonly Label _damage = node.Find<Label>("1_damage_value");
    readonly Label _health = node.Find<Label>("2_health_value");

    public Node Node => node;

    public IEnumerable<Label> Values => [_rank, _damage, _health];

    public void Write(eRobotRanks rank, APS strength)
    {
        _rank.Term = $"{rank}_text".ToLowerInvariant();
        _damage.Text = $"{(int)strength.Power}";
        _health.Text = $"{(int)strength.Armor}";
    }

    /// <summary>Copies the texts of another column.</summary>
    public void Take(RankColumn other)
    {
        foreach ((Label own, Label taken) in Values.Zip(other.Values))
            own.Text = taken.Text;
    }
}
