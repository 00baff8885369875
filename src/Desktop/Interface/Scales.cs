using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Distinguishes scales that are animated from those at rest: at rest letters and skins are drawn again in full sharpness,
/// animated ones are only stretched.
/// </summary>
sealed class Scales
{
    const int PicturesToRest = 8, PicturesToForget = 600;
    const float Hovered = 1.025f, Held = 0.97f, Answering = 0.25f, Leap = 2;

    sealed class State
    {
        public float Scale, Resting;
        public int Still, Seen;
    }

    readonly Dictionary<Node, State> _scaled = [];
    readonly Dictionary<Node, float> _answers = [];
    int _picture;
    bool _hasRefined;                                      // one a picture: a whole row drawn anew at once would have holes until it is done

    public void NextPicture()
    {
        _hasRefined = false;
        if (++_picture % PicturesToForget != 0)
            return;

        foreach ((Node node, State state) in _scaled.ToArray())
            if (state.Seen < _picture - PicturesToForget)
                _scaled.Remove(node);
        foreach (Node gone in _answers.Keys.Where(node => !node.Alive).ToArray())        // with it its whole scene would stay in memory
            _answers.Remove(gone);
    }

    public void Clear()
    {
        _scaled.Clear();
        _answers.Clear();
    }

    /// <summary>The part of the node's scale that is at rest.</summary>
    public float Still(Node node)
    {
        float scale = MathF.Abs(node.Scale.Y);
        if (scale == 1 && !_scaled.ContainsKey(node))
            return 1;

        if (!_scaled.TryGetValue(node, out State? state))
            _scaled[node] = state = new() { Scale = scale, Resting = IsMoving(node) ? 1 : scale };
        state.Still = state.Scale == scale ? state.Still + 1 : 0;
        bool hasLeapt = scale > state.Resting * Leap;                             // stretched so far nothing could be read
        bool mayRest = state.Still >= PicturesToRest && !_hasRefined;
        if ((mayRest || hasLeapt) && state.Resting != scale && scale > 0 && !IsMoving(node))        // it may only wait for its delay
            (state.Resting, _hasRefined) = (scale, true);
        (state.Scale, state.Seen) = (scale, _picture);
        return state.Resting > 0 ? state.Resting : 1;
    }

    /// <summary>A button without a skin answers the pointer by its size; a whole page that can be pressed stands still.</summary>
    public float Answer(Node node, Button button)
    {
        float goal = IsPage(node) ? 1 : button.IsHeld ? Held : App.Current.Input.Hot == node ? Hovered : 1;
        if (goal == 1 && !_answers.ContainsKey(node))
            return 1;

        float now = _answers.GetValueOrDefault(node, 1);
        now += (goal - now) * Answering;
        if (goal == 1 && MathF.Abs(now - 1) < 1e-3f)
            _answers.Remove(node);
        else
            _answers[node] = now;
        return now;
    }

    static bool IsPage(Node node) => node.Get<HitBox>() is { } box && box.Size.X * box.Size.Y > Screen.Size.X * Screen.Size.Y / 2;

    static bool IsMoving(Node node) => node.Get<TweenScale>() is { Enabled: true };
}
