using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The banners of a fight, which no robot's head comes near: a special is named in its side's lower corner, where the buttons are hidden then;
/// a knock-out in the row of words, above the buttons.
/// </summary>
public sealed class IngameNotificationController : Component
{
    /// <summary>A special's band, from the corner of the screen.</summary>
    const float BandBegins = 24, BandHeight = 76;

    /// <summary>The row of words, from the lower edge. Whose robot is knocked out is seen by the side, from the middle.</summary>
    const float WordsHeight = 145, ToSide = 180;

    /// <summary>How many times longer it stays than a knock-out, which ends before the next robot fights: a player who looks up late should still see whose special it is.</summary>
    const float SpecialPatience = 6;

    /// <summary>The fight's last knock-out is shown larger, until the robot lies there.</summary>
    const float LastSize = 1.2f, LastImpact = 2.4f, LastSeconds = 2;

    Banner? _leftNotification, _rightNotification;

    /// <summary>A second text belongs to a special.</summary>
    public void TriggerLeftSideNotification(string text, string? special, bool isLast = false) => _leftNotification?.Show(text, special, isLast);

    public void TriggerRightSideNotification(string text, string? special, bool isLast = false) => _rightNotification?.Show(text, special, isLast);

    public void FadeLeftSideNotification() => _leftNotification?.Fade();

    public void FadeRightSideNotification() => _rightNotification?.Fade();

    /// <summary>The buttons return to where the banners are, so these are removed at once.</summary>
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
        readonly TweenAlpha[] _fades = [node.Search<TweenAlpha>("bg"), node.Search<TweenAlpha>("text"), node.Search<TweenAlpha>("sp_text")];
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
            _ground.Node.On = special != null;
            if (special != null)
            {
                float half = _ground.Size.X / 2;
                _slide.From = new Vector3(inward * (BandBegins + half * _small), BandHeight, 0);
                _slide.To = new Vector3(inward * (BandBegins + half), BandHeight, 0);
                _slide.Duration = _seconds * SpecialPatience;
                _slide.Curve = Linger;
            }
            else
            {
                float toSide = isLast ? 0 : inward * ToSide;
                _slide.From = _slide.To = new Vector3(-node.Parent!.World.X - toSide, WordsHeight, 0);
                _slide.Duration = _seconds;
                _slide.Curve = Ease.Stay;
            }
            if (isLast)
            {
                _slide.Duration = LastSeconds;
                _growth.From = new Vector3(LastImpact, LastImpact, 1);
                _growth.To = new Vector3(LastSize, LastSize, 1);
            }
            _slide.Finished = Fade;
            _slide.Replay();
            _growth.Replay();
        }

        public void EndSpecial()
        {
            if (_ground.Node.On)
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
