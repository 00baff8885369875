using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The banners at either side of a fight: red for knock-outs, blue for specials.
/// They cover their side's health bar, which is empty or hidden then, and so no robot and no other text.
/// </summary>
public sealed class IngameNotificationController : Component
{
    /// <summary>The health bar's outer end and its middle, from the corner of the screen.</summary>
    const float BarBegins = 108, BarDepth = 33;

    /// <summary>How many times longer it stays than others: a player who looks up late should still see whose special it is.</summary>
    const float SpecialPatience = 3;

    /// <summary>The fight's last knock-out is shown across the ring, until the robot lies there.</summary>
    const float LastSize = 1.2f, LastImpact = 2.4f, LastDepth = 50, LastSeconds = 2;

    static readonly Vector4 Special = new(0.001f, 0.24f, 0.87f, 1);
    static readonly Vector4 Other = new(0.67f, 0.11f, 0, 1);

    Banner? _leftNotification, _rightNotification;

    /// <summary>A second text belongs to a special.</summary>
    public void TriggerLeftSideNotification(string text, string? special, bool isLast = false) => _leftNotification?.Show(text, special, isLast);

    public void TriggerRightSideNotification(string text, string? special, bool isLast = false) => _rightNotification?.Show(text, special, isLast);

    public void FadeLeftSideNotification() => _leftNotification?.Fade();

    public void FadeRightSideNotification() => _rightNotification?.Fade();

    /// <summary>The bars return to where the banners are, so these are removed at once.</summary>
    public void EndSpecial()
    {
        _leftNotification?.EndSpecial();
        _rightNotification?.EndSpecial();
    }

    /// <summary>Fades the last banner before the celebrating winner fills the screen.</summary>
    public void EndLastCall()
    {
        FadeLeftSideNotification();
        FadeRightSideNotification();
    }

    protected override void OnStart()
    {
        _leftNotification = Find("Left", "LeftNotification", inward: 1);
        _rightNotification = Find("Right", "RightNotification", inward: -1);
    }

    Banner? Find(string side, string name, int inward)
    {
        if (Node.Search(side) is not { } holder || holder.Search(name) is not { } banner)
            return null;

        if (BaseScreen.HasNotch)
            holder.Position += Vector3.UnitX * (inward * BaseScreen.NotchWidth);
        banner.On = false;
        return new Banner(banner, inward);
    }

    sealed class Banner(Node node, int inward)
    {
        readonly TweenPosition _slide = node.Own<TweenPosition>();
        readonly float _seconds = node.Own<TweenPosition>().Duration;
        readonly TweenScale _growth = node.Own<TweenScale>();
        readonly float _small = node.Own<TweenScale>().From.X;
        readonly TweenAlpha[] _fades = [.. ((string[])["bg", "text", "sp_text"]).Select(part => node.Search<TweenAlpha>(part))];
        readonly Sprite _ground = node.Search<Sprite>("bg");
        readonly Label _text = node.Search<Label>("text"), _special = node.Search<Label>("sp_text");

        public void Show(string text, string? special, bool isLast)
        {
            node.On = true;
            foreach (TweenAlpha fade in _fades)
            {
                fade.Reset();
                fade.Enabled = false;
            }
            _text.Text = text;
            _special.Text = special ?? "";
            _special.Node.On = special != null;
            _ground.Color = special == null ? Other : Special;
            _slide.Duration = special == null ? _seconds : _seconds * SpecialPatience;
            _slide.Curve = special == null ? Ease.Stay : Linger;
            float half = _ground.Size.X / 2;
            (_slide.From, _slide.To) = (new(inward * (BarBegins + half * _small), -BarDepth, 0), new(inward * (BarBegins + half), -BarDepth, 0));
            _ground.Node.On = !isLast;          // across the ring it would hide the robots there
            if (isLast)
            {
                _slide.From = _slide.To = new Vector3(-node.Parent!.World.X, -LastDepth, 0);
                _slide.Duration = LastSeconds;
                (_growth.From, _growth.To) = (new(LastImpact, LastImpact, 1), new(LastSize, LastSize, 1));
            }
            _slide.Finished = Fade;
            _slide.Replay();
            _growth.Replay();
        }

        public void EndSpecial()
        {
            bool isLast = !_ground.Node.On;
            if (!isLast)
                node.On = false;
        }

        /// <summary>Comes in as fast as the others.</summary>
        static float Linger(float t) => Ease.Stay(t * SpecialPatience);

        public void Fade()
        {
            _slide.Finished = null;
            foreach (TweenAlpha fade in _fades)
                fade.PlayForward();
        }
    }
}
