using System.Numerics;

namespace Clankdown.Art;

/// <summary>Foot planting: when a fighter at ease is moved, its feet stay where they are and follow in small steps, one after the other.</summary>
sealed class Shuffle
{
    const float Longest = 0.14f, Fastest = 2.2f, Lift = 0.07f;      // metres that a foot stays behind; metres a second; metres

    readonly (Vector3 Behind, float Step)[] _feet = new (Vector3, float)[2];    // the way from where a foot belongs to where it is; the length of its step, 0 while it stands

    /// <summary>Called when the fighter has been moved.</summary>
    public void StayBehind(Vector3 way)
    {
        for (int side = 0; side < 2; side++)
            _feet[side].Behind -= way with { Y = 0 };
    }

    public void Step(bool isAtEase, float dt)
    {
        for (int side = 0; side < 2; side++)
        {
            ref var foot = ref _feet[side];
            float far = foot.Behind.Length();
            bool mayStep = !isAtEase || far > Longest && _feet[1 - side].Step == 0;
            if (foot.Step == 0 && far > 0 && mayStep)
                foot.Step = far;
            if (foot.Step > 0)
                foot = far <= Fastest * dt ? default : (foot.Behind * (1 - Fastest * dt / far), MathF.Max(foot.Step, far));
        }
    }

    /// <summary>From where the foot belongs to where it is.</summary>
    public Vector3 Way(int side)
    {
        var (behind, step) = _feet[side];
        float left = step > 0 ? behind.Length() / step : 0;
        return behind + new Vector3(0, 4 * Lift * left * (1 - left), 0);
    }
}
