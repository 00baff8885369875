namespace Clankdown.Rules;

/// <summary>The scenes in which robots fight.</summary>
public static class Rings
{
    internal static readonly eArena[] All = [.. Enum.GetValues<eArena>().Where(arena => arena is >= eArena.temple_ruined and < eArena.GameMenu)];

    public static bool TryParse(string scene, out eArena ring) => Enum.TryParse(scene, out ring) && All.Contains(ring);
}
