using System.Numerics;

namespace Clankdown.Art;

/// <summary>Animation blending from one movement to the next (inertialization): the difference between the old and the new pose fades out like a damped spring.</summary>
/// <param name="leg">In metres.</param>
sealed class Transition(float leg)
{
    const float LongAgo = 9;                            // seconds
    const float Hurries = 0.26f, Crawls = 0.8f;         // seconds a metre to its place, on its feet and on the floor
    const float Walks = 0.25f;                          // metres in a frame; a robot that moves farther was placed there

    readonly Posture _shown = new();                    // in the last frame, without procedural movement
    readonly float[] _gap = new float[Posture.Channels * Posture.Width];
    float _since = LongAgo, _place = 0.1f;
    Vector3 _moved;                                     // since the last frame

    /// <summary>Length of the last transition in seconds; the body may take longer to reach its place.</summary>
    public float Seconds { get; private set; } = 0.1f;

    public HipGoal Hips => _shown.Hips;

    public void Step(float dt) => _since += dt;

    /// <param name="isInTime">Whether the body reaches its place as soon as its pose, however far it has to go.</param>
    public void Begin(Posture next, float seconds, bool isInTime)
    {
        _since = 0;
        Seconds = seconds;
        for (int i = 0; i < _gap.Length; i++)
        {
            int channel = i / Posture.Width, slot = i % Posture.Width;
            bool isFoot = channel is Posture.FootChannel or Posture.FootChannel + 1;
            bool isAngle = channel < Posture.HipChannel || isFoot && slot == 2;
            float gap = _shown.Value[i] - next.Value[i];
            _gap[i] = isAngle ? gap - 360 * MathF.Round(gap / 360) : gap;       // the shorter of the two turns
        }
        HipGoal from = _shown.Hips, to = next.Hips;
        float far = new Vector3(from.Side - to.Side, from.Up - to.Up, from.Forward - to.Forward).Length() * leg;
        _place = isInTime ? seconds : MathF.Max(seconds, far * float.Lerp(Hurries, Crawls, Math.Clamp(from.Lie, 0, 1)));
    }

    /// <summary>Ends the blend: the next frame shows the new movement as it is.</summary>
    public void Cut() => _since = LongAgo;

    /// <summary>Called when the rules have moved the fighter, by this much in its own space.</summary>
    /// <param name="isSeen">Whether the fighter is drawn at its new place at once, unless that is too far away.</param>
    public void Move(Vector3 way, bool isSeen)
    {
        if (!isSeen || way.Length() > Walks)
            _moved += way;
    }

    /// <summary>
    /// Keeps the fighter where it was drawn after the rules have moved it, so that it walks to its new place. False if it need not.
    /// </summary>
    public bool StayBehind(Movement movement)
    {
        Vector3 way = _moved / leg;
        _moved = default;
        if (way == default || movement.IsEntrance || movement.IsScene)
            return false;

        _shown.Shift(-way);
        return true;
    }

    /// <summary>Adds what is left of the old pose to the new one.</summary>
    public void Blend(Posture pose)
    {
        if (_since <= _place * 2.5f)
            AddGap(pose);
        pose.Value.CopyTo(_shown.Value, 0);
    }

    void AddGap(Posture pose)
    {
        float body = Left(Seconds), place = Left(_place);
        for (int i = 0; i < _gap.Length; i++)
        {
            int channel = i / Posture.Width;
            pose.Value[i] += _gap[i] * (IsPlace(channel, i % Posture.Width) ? place : body);
        }
        for (int side = 0; side < 2; side++)            // a foot that stood elsewhere is lifted, so that it does not slide
        {
            int at = (Posture.FootChannel + side) * Posture.Width;
            float far = new Vector2(_gap[at], _gap[at + 1]).Length();
            if (far > 0.03f)
                pose.Foot(side).Lift += MathF.Min(far * 0.4f, 0.12f) * 4 * place * (1 - place);
        }
    }

    /// <summary>The share of the difference that is left.</summary>
    float Left(float seconds)
    {
        float w = 5 / seconds;
        return (1 + w * _since) * MathF.Exp(-w * _since);
    }

    /// <summary>Whether a channel says where the body is, rather than its pose.</summary>
    static bool IsPlace(int channel, int slot) => channel switch
    {
        Posture.HipChannel => slot < 3,
        Posture.FootChannel or Posture.FootChannel + 1 => slot is < 2 or 3,
        _ => false,
    };
}
