namespace Clankdown.Game;

/// <summary>Shows other games of ours.</summary>
public static partial class QNMoreGameManger
{
    public static void Initialize(bool isLandscape) { }
}
