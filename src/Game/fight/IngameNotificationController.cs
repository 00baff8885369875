using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The banners of a fight. They stand where they hide no robot's head: the name of a special in its side's lower corner, where the buttons are hidden meanwhile,
/// and a knock-out above the buttons.
/// </summary>
public sealed class IngameNotificationController : Component
{
    // the name of a special, from the corner of the screen
    const float SpecialX = 24, SpecialY = 76;

    /// <summary>How many times longer than a knock-out it is shown: players who look up late should still see whose special it is.</summary>
    const float SpecialDuration = 6;

    // a knock-out, from the middle of the lower edge; it stands on the side of the beaten robot
    const float KnockOutX = 180, KnockOutY = 145;

    // the knock-out that ends the fight is larger, and stays until the robot lies still
    const float LastSize = 1.2f, LastSizeAtFirst = 2.4f, LastSeconds = 2;

    Banner Left => field ??= MakeBanner("Left", inward: 1);
    Banner Right => field ??= MakeBanner("Right", inward: -1);

    /// <param name="special">Which special it is, such as "Special 2"; null for a knock-out.</param>
    /// <param name="isLast">Whether the knock-out ends the fight.</param>
    public void Show(bool isPlayers, string text, string? special, bool isLast) => (isPlayers ? Left : Right).Show(text, special, isLast);

    /// <summary>The buttons return to where the banners are, so these are removed at once.</summary>
    public void EndSpecial()
    {
        Left.EndSpecial();
        Right.EndSpecial();
    }

    /// <summary>Fades the last banner before the celebrating winner fills the screen.</summary>
    public void EndLastCall()
    {
        Left.Fade();
        Right.Fade();
    }

    Banner MakeBanner(string side, int inward) => new(Node[$"{side}/{side}Notification"], inward);

    /// <param name="inward">The direction of the screen's middle: 1 for the left banner, -1 for the right one.</param>
    sealed class Banner(Node node, int inward)
    {
        readonly TweenPosition _slide = node.Own<TweenPosition>();
        readonly float _seconds = node.Own<TweenPosition>().Duration;
        readonly TweenScale _growth = node.Own<TweenScale>();
        readonly float _small = node.Own<TweenScale>().From.X;
        readonly TweenAlpha[] _fades = [node.Find<TweenAlpha>("bg"), node.Find<TweenAlpha>("text"), node.Find<TweenAlpha>("sp_text")];
        readonly Sprite _ground = node.Find<Sprite>("bg");
        readonly Label _text = node.Find<Label>("text"), _special = node.Find<Label>("sp_text");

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
            _special.Node.On = _ground.Node.On = special != null;
            if (special != null)
                PlaceSpecial();
            else if (isLast)
                PlaceLastKnockOut();
            else
                PlaceKnockOut(inward * KnockOutX, _seconds);
            _slide.Finished = Fade;
            _slide.Replay();
            _growth.Replay();
        }

        /// <summary>The name grows out of the corner.</summary>
        void PlaceSpecial()
        {
            float half = _ground.Size.X / 2;
            _slide.From = new Vector3(inward * (SpecialX + half * _small), SpecialY, 0);
            _slide.To = new Vector3(inward * (SpecialX + half), SpecialY, 0);
            _slide.Duration = _seconds * SpecialDuration;
            _slide.Curve = time => Ease.Stay(time * SpecialDuration);        // it only stays longer, and slides in as fast as the others
        }

        void PlaceKnockOut(float fromMiddle, float seconds)
        {
            _slide.From = _slide.To = new Vector3(-node.Parent!.World.X - fromMiddle, KnockOutY, 0);
            _slide.Duration = seconds;
            _slide.Curve = Ease.Stay;
        }

        void PlaceLastKnockOut()
        {
            PlaceKnockOut(fromMiddle: 0, LastSeconds);
            _growth.From = new Vector3(LastSizeAtFirst, LastSizeAtFirst, 1);
            _growth.To = new Vector3(LastSize, LastSize, 1);
        }

        public void EndSpecial()
        {
            if (_ground.Node.On)
                node.On = false;
        }

        public void Fade()
        {
            _slide.Finished = null;
            foreach (TweenAlpha fade in _fades)
                fade.PlayForward();
        }
    }
}
