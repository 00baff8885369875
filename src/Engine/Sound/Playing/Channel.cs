namespace Clankdown.Engine.Playing;

/// <summary>A mixer channel: one sound on its way to the loudspeaker. The game's thread sets the target volume; the sound's thread gets there without a click.</summary>
/// <param name="comesIn">It starts in the middle of a wave, so it is faded in.</param>
abstract class Channel(bool comesIn)
{
    const int MostFarewells = 600;                 // one a picture

    volatile float _left, _right;                  // wanted
    volatile bool _stands, _leaves, _isOver;
    (float Left, float Right)? _now = comesIn ? (0, 0) : null;
    int _farewells;

    /// <summary>Whether it has nothing more to play.</summary>
    public bool IsOver => _isOver;

    /// <param name="side">Panning from -1, left, to 1, right; equally loud everywhere.</param>
    /// <param name="stands">It is paused, and goes on from here later.</param>
    public void Set(float volume, float side, bool stands)
    {
        (float right, float left) = MathF.SinCos((1 + side) * MathF.PI / 4);
        (_left, _right) = stands ? (0, 0) : (volume * MathF.Sqrt(2) * left, volume * MathF.Sqrt(2) * right);
        _stands = stands;
    }

    /// <summary>Fades out quickly and ends. Returns whether it has ended, at the latest after a while, in case no sound card takes its last samples.</summary>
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

    /// <summary>Fills these empty frames as far as it can; false if it ended among them.</summary>
    protected abstract bool Read(Span<float> stereo);
}
