namespace Clankdown.Game;

/// <summary>The parts of the HUD that both sides have.</summary>
sealed class SideDisplay(TagTeamController fight, TagTeam team, Node top, Node bottom)
{
    public HealthBar Health { get; } = new(team, top);
    public SpecialMeter Meter { get; } = new(team, bottom);
    public TagButtons Team { get; } = new(fight, team, top);
    public SkillNotice Skill { get; } = new(team, top);

    public void Step()
    {
        Health.Step();
        Meter.Step();
        Team.Step();
        Skill.Step();
    }
}
