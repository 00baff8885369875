using System.Numerics;

namespace Clankdown.Game;

/// <summary>The fight's display.</summary>
public sealed partial class HUDScreen : Component
{
    public float m_objMatchTimer;

    public void HideHUDForWinanimation()
    {
        if (Node.Search("PauseButton") is { } button)
            button.On = false;
    }

    /// <summary>Everything that is away during specials.</summary>
    public void ChangeScaleWhileSpecialMove(Vector3 scale)
    {
        if (Node.Search("HidePart") is { } part)
            part.Scale = scale;
    }
}
