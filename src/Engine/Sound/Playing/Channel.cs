namespace Clankdown.Engine.Playing;

/// <summary>A mixer channel: one sound on its way to the loudspeaker. The game's thread sets the target volume; the sound's thread gets there without a click.</summary>
/// <param name="comesIn">Whether it is faded in, because it starts in the middle of a wave.</param>
abstract class Channel(bool comesIn)
{
    const int MostFadingFrames = 600;

    volatile float _left, _right;                  // target volumes
    volatile bool _isPaused, _leaves, _isOver;
    (float Left, float Right)? _now = comesIn ? (0, 0) : null;
    int _fadingFrames;

    /// <summary>Whether it has nothing more to play.</summary>
    public bool IsOver => _isOver;

    /// <param name="side">Panning from -1, left, to 1, right; equally loud everywhere.</param>
    public void Set(float volume, float side, bool isPaused)
    {
        (float right, float left) = MathF.SinCos((1 + side) * MathF.PI / 4);
        float level = isPaused ? 0 : volume * MathF.Sqrt(2);
        _left = level * left;
        _right = level * right;
        _isPaused = isPaused;
    }

    /// <summary>Fades out quickly; called once a frame until it returns true. Without a sound card that takes the last samples, it ends after a while.</summary>
    public bool Leave()
    {
        _left = _right = 0;
        _leaves = true;
        _fadingFrames++;
        return _isOver || _fadingFrames > MostFadingFrames;
    }

    /// <summary>Adds its next samples to a block of the mix.</summary>
    public void AddTo(Span<float> stereo)
    {
        float left = _left, right = _right;
        var (leftNow, rightNow) = _now ?? (left, right);
        if (leftNow + rightNow == 0 && (_isPaused || _leaves))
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
            leftNow += leftStep;
            rightNow += rightStep;
            stereo[i] += own[i] * leftNow;
            stereo[i + 1] += own[i + 1] * rightNow;
        }
        _now = (left, right);
    }

    /// <summary>Fills this empty block as far as it can; false if the sound has ended in it.</summary>
    protected abstract bool Read(Span<float> stereo);
}
