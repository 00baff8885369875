using System.Numerics;

namespace Clankdown.Art;

/// <summary>Hit-stop: when a blow lands, both fighters freeze for a moment on the screen. The clip's time goes on, so that the frame data stays valid.</summary>
sealed class HitStop
{
    float _left;                        // seconds
    float _squash, _shake;

    public bool IsRunning => _left > 0;

    /// <summary>Whether it ended in the last step.</summary>
    public bool Ended { get; private set; }

    /// <summary>Whether this is the fighter who takes the blow.</summary>
    public bool IsShaken => _shake != 0;

    public bool IsSquashed => Squash > 0.001f;

    float Squash => _squash * 0.07f;

    public void Begin(int frames)
    {
        _left = frames / Movement.FramesPerSecond;
        _squash = frames * 0.17f;
    }

    /// <summary>Begins the hit-stop of the fighter who takes the blow.</summary>
    public void BeginShaken(int frames)
    {
        Begin(frames);
        _shake = frames * 0.006f;
    }

    /// <returns>Whether the fighter is frozen.</returns>
    public bool Step(float dt)
    {
        Ended = false;
        if (_left <= 0)
        {
            _squash *= MathF.Exp(-12 * dt);
            return false;
        }
        _left -= dt;
        _shake = -_shake;                               // the struck fighter trembles
        if (_left > 0)
            return true;

        _shake = 0;
        Ended = true;
        return false;
    }

    /// <summary>The frozen body: trembling, with a little squash and stretch.</summary>
    public Matrix4x4 Press(Matrix4x4 place, Vector3 forward)
    {
        float q = Squash;
        return Matrix4x4.CreateScale(1 + q, 1 + q * 0.4f, 1 - q * 1.4f) * place * Matrix4x4.CreateTranslation(forward * _shake);
    }
}
