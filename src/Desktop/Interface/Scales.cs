using Clankdown.Engine;

namespace Clankdown.Desktop.Interface;

/// <summary>
/// Distinguishes animated scales from those at rest. While a scale is animated, letters and skins are only stretched; at rest they are painted
/// again in the right size.
/// </summary>
sealed class Scales
{
    const int FramesToRest = 8, FramesToForget = 600;
    const float Hovered = 1.025f, Held = 0.97f;     // sizes of a button
    const float Answering = 0.25f;                  // share of the change to them in each frame
    const float Leap = 2;                           // stretched further than this, a text cannot be read

    sealed class State
    {
        public float Scale, Resting;
        public int Still, Seen;
    }

    readonly Dictionary<Node, State> _scaled = [];
    readonly Dictionary<Node, float> _answers = [];
    int _frame;
    bool _hasRefined;                                      // one node per frame is painted again: a whole row at once would disappear for a moment

    public void NextFrame()
    {
        _hasRefined = false;
        _frame++;
        if (_frame % FramesToForget != 0)
            return;

        foreach ((Node node, State state) in _scaled.ToArray())
            if (state.Seen < _frame - FramesToForget)
                _scaled.Remove(node);
        foreach (Node gone in _answers.Keys.Where(node => !node.Alive).ToArray())        // a node keeps its whole scene in memory
            _answers.Remove(gone);
    }

    public void Clear()
    {
        _scaled.Clear();
        _answers.Clear();
    }

    /// <summary>The scale in which the node's texts and skins are painted.</summary>
    public float Still(Node node)
    {
        float scale = MathF.Abs(node.Scale.Y);
        if (scale == 1 && !_scaled.ContainsKey(node))
            return 1;

        if (!_scaled.TryGetValue(node, out State? state))
            _scaled[node] = state = new() { Scale = scale, Resting = IsMoving(node) ? 1 : scale };
        state.Still = state.Scale == scale ? state.Still + 1 : 0;
        bool hasLeapt = scale > state.Resting * Leap;
        bool mayRest = state.Still >= FramesToRest && !_hasRefined;
        if ((mayRest || hasLeapt) && state.Resting != scale && scale > 0 && !IsMoving(node))        // an animation may still wait for its delay
            (state.Resting, _hasRefined) = (scale, true);
        (state.Scale, state.Seen) = (scale, _frame);
        return state.Resting > 0 ? state.Resting : 1;
    }

    /// <summary>A button without a skin changes its size under the pointer, unless it fills a whole page.</summary>
    public float Answer(Node node, Button button)
    {
        float goal = 1;
        if (!IsPage(node))
            goal = button.IsHeld ? Held : App.Current.Input.Hot == node ? Hovered : 1;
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
