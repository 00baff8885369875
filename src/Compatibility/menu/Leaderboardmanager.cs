namespace Clankdown.Compatibility;

/// <summary>A page for best scores that never came to show any.</summary>
public sealed class Leaderboardmanager : BaseScreen
{
    List<bool> _flags = [];

    public void SetFlags(List<bool> flags) => _flags = flags;
}
