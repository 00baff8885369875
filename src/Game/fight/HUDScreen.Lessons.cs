using System.Numerics;

namespace Clankdown.Game;

/// <content>How the tutorial of the first fight changes the HUD: parts of it are hidden until they are explained.</content>
public sealed partial class HUDScreen
{
    const float LessonTween = 0.25f;

    readonly List<TweenPosition> _introductions = [];

    static FtueController Tutor => FtueController.Instance;

    /// <summary>Meters and special buttons wait outside of the screen, as far below its edge as they will be above it.</summary>
    public void HideSpBarInFTUE()
    {
        foreach (Node node in _left.Meter.Select(bar => bar.Parent!).Concat(_specials.Select(special => special.Node)).Concat(_right.Meter))
        {
            TweenPosition way = node.Add<TweenPosition>();
            Vector3 below = node.Position - Vector3.UnitY * (2 * node.World.Y + Screen.Height);
            way.From = below;
            way.To = node.Position;
            way.Duration = LessonTween;
            way.Clock = Clock.Game;
            way.Reset();
            way.Enabled = false;
            _introductions.Add(way);
        }
    }

    public void IntroduceSpBar() => _introductions.ForEach(way => way.PlayForward());

    /// <summary>Shows the bench.</summary>
    public void IntroducePlayers()
    {
        foreach (TagButton button in _playerButtons.Skip(1))
            button.Appear();
    }
}
