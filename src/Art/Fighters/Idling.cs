namespace Clankdown.Art;

/// <summary>Idle animation on top of every clip: breathing.</summary>
/// <param name="start">An offset in seconds, so that two robots do not breathe in step.</param>
sealed class Idling(float start)
{
    const float Pace = 2.1f;            // radians a second
    const float Busy = 0.35f;           // the share of it that is left while the robot does something

    float _time = start;

    public void Breathe(Posture pose, Movement movement, float dt)
    {
        _time += dt;
        float calm = movement.Loop || movement.Holds ? 1 : Busy, breath = MathF.Sin(_time * Pace) * calm;
        pose.Turn(Rig.Spine).X += 0.7f * breath;
        pose.Turn(Rig.Chest).X -= 1.6f * breath;
        pose.Turn(Rig.Neck).X += 0.9f * breath;
        pose.Turn(Rig.Clavicle(0)).Z += 2.2f * breath;
        pose.Turn(Rig.Clavicle(1)).Z -= 2.2f * breath;
        pose.Hand(0).Up += 0.010f * breath;
        pose.Hand(1).Up += 0.013f * MathF.Sin(_time * Pace - 0.5f) * calm;
    }
}
