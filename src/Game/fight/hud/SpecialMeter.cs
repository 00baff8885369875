namespace Clankdown.Game;

/// <summary>The special points of a side's robot in the ring: a bar for each hundred.</summary>
sealed class SpecialMeter(TagTeam team, Node corner)
{
    const float AlmostFull = 0.85f;         // no bar looks full before it is

    readonly Slider[] _bars = [.. Enumerable.Range(1, 3).Select(number => corner.Find<Slider>($"sp{number}_btn"))];

    public IEnumerable<Node> Bars => _bars.Select(bar => bar.Node);

    public void Step()
    {
        float points = team.Fighter.specialMeter.SpecialPowerPoints;
        for (int i = 0; i < _bars.Length; i++)
        {
            float share = points / SpecialPowerMeter.Section - i;
            _bars[i].Value = share < 1 ? Math.Min(share, AlmostFull) : 1;
        }
    }
}
