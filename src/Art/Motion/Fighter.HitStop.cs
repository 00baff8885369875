using System.Numerics;

namespace Clankdown.Art;

/// <summary>Blows taken: joints that yield, and the moment in which the picture stands still.</summary>
public sealed partial class Fighter
{
    const float CatchesUp = 0.13f;      // seconds
    float _stop, _stopIn, _squash, _shake;

    /// <summary>Takes a blow: joints yield in its true direction, the picture stops.</summary>
    public void Take(Strike strike, Vector3 direction)
    {
        Vector3 way = Post.ToOwnWay(direction);
        float power = strike.StopFrames * 0.17f;
        for (int i = 0; i < _follow.Length; i++)
        {
            float share = strike.TargetBone == Rig.Head ? Follow[i].Head : Follow[i].Chest;
            _follow[i].Speed += new Vector3(way.Z - way.Y * 0.6f, way.X * 1.4f, -way.X) * (power * share * 900);
        }
        Stop(strike.StopFrames);
        _shake = strike.StopFrames * 0.006f;
        _stopIn = 1 / 60f;                              // stops a moment into the recoil: the stopped picture shows the blow's effect
    }

    /// <summary>Hit-stop, for both fighters. Only the picture waits; the clip's time goes on, so the frame data stays true.</summary>
    public void Stop(int frames) => (_stop, _squash) = (frames / 30f, frames * 0.17f);

    bool Stopped(float dt)
    {
        if (_stopIn > 0)
        {
            _stopIn -= dt;
            return false;
        }
        if (_stop <= 0)
        {
            _squash *= MathF.Exp(-12 * dt);
            return false;
        }
        _stop -= dt;
        _shake = -_shake;                               // the struck one trembles while the picture stands
        if (_stop > 0)
            return true;
        _shake = 0;
        _shown.Value.CopyTo(_before.Value, 0);          // from a standstill,
        BlendFromShown(CatchesUp);                      // catch up with the clip,
        _placeBlend = CatchesUp;                        // all of the body at once
        return false;
    }
}
