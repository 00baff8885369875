namespace Clankdown.Game;

/// <summary>What happens to a camera's picture before it is shown.</summary>
public sealed partial class PostProcessing : Component
{
    public bool m_bIsPaused;
}
