namespace Clankdown.Engine.Playing;

/// <summary>A voice on its way to the loudspeaker. The game's thread says how it should be heard, the sound's thread gets there without a click.</summary>
/// <param name="comesIn">It begins in the middle of a wave, so not at its full volume.</param>
abstract class Channel(bool comesIn)
{
    const int MostFarewells = 600;                 // one a picture

    volatile float _left, _right;                  // wanted
    volatile bool _stands, _leaves, _isOver;
    (float Left, float Right)? _now = comesIn ? (0, 0) : null;
    int _farewells;

    /// <summary>Whether nothing more will be heard of it.</summary>
    public bool IsOver => _isOver;

    /// <param name="side">-1 left to 1 right; equally loud everywhere.</param>
    /// <param name="stands">It goes on from here later.</param>
    public void Set(float volume, float side, bool stands)
    {
        (float right, float left) = MathF.SinCos((1 + side) * MathF.PI / 4);
        (_left, _right) = stands ? (0, 0) : (volume * MathF.Sqrt(2) * left, volume * MathF.Sqrt(2) * right);
        _stands = stands;
    }

    /// <summary>Falls silent at once and ends. Answers whether it has: also when it was told so for long, and no sound card takes its last samples.</summary>
    public bool Leave()
    {
        _left = _right = 0;
        _leaves = true;
        return _isOver || ++_farewells > MostFarewells;
    }

    /// <summary>Adds its next samples to a block of the mix.</summary>
    public void AddTo(Span<float> stereo)
    {
        float left = _left, right = _right;
        var (leftNow, rightNow) = _now ?? (left, right);
        if (leftNow + rightNow == 0 && (_stands || _leaves))
        {
            _isOver |= _leaves;
            return;
        }
        Span<float> own = stackalloc float[stereo.Length];
        own.Clear();
        if (!Read(own))
            _isOver = true;
        float leftStep = (left - leftNow) * 2 / stereo.Length, rightStep = (right - rightNow) * 2 / stereo.Length;
        for (int i = 0; i < stereo.Length; i += 2)
        {
            stereo[i] += own[i] * (leftNow += leftStep);
            stereo[i + 1] += own[i + 1] * (rightNow += rightStep);
        }
        _now = (left, right);
    }

    /// <summary>Fills these silent frames as far as it goes; false if it ended among them.</summary>
    protected abstract bool Read(Span<float> stereo);
}
