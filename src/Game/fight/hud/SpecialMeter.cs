namespace Clankdown.Game;

/// <summary>The special points of a side's robot in the ring: a bar for each hundred.</summary>
sealed class SpecialMeter(TagTeam team, Node corner)
{
    readonly Slider[] _bars = [.. Enumerable.Range(1, 3).Select(number => corner.Find<Slider>($"sp{number}_btn"))];

    public IEnumerable<Node> Bars => _bars.Select(bar => bar.Node);

    public void Step()
    {
        float points = team.Fighter.specialMeter.SpecialPowerPoints;
        for (int i = 0; i < _bars.Length; i++)
            _bars[i].Value = points / SpecialPowerMeter.Section - i;
    }
}
