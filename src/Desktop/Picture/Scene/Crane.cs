using Clankdown.Art;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Clears the ring: the magnet of a crane comes down on a robot that lies knocked out, and its cable gets tight
/// until the robot gives way to the next one. The clip that drags it off goes on with the same cable.
/// </summary>
sealed class Crane(FightEffects effects)
{
    const float Needs = 1.3f;           // seconds until it pulls
    const float Hurries = 0.42f;        // after a special, whose end belongs to the two: it only just takes hold
    const string Magnet = "magnet";

    readonly Dictionary<Puppet, Effect> _lowered = [];

    public void Follow(Puppet puppet)
    {
        if (!_lowered.TryGetValue(puppet, out Effect? magnet))
        {
            if (Beaten(puppet) is { } beaten && IsDue(puppet, beaten))
                _lowered[puppet] = effects.Play(Magnet, Spot.On(puppet.Fighter, Rig.Chest), puppet.Fighter);
        }
        else if (Beaten(puppet) == null)          // dragged off now, or mended while it lay there
        {
            magnet.Remove();
            _lowered.Remove(puppet);
        }
    }

    public void Forget(Puppet puppet) => _lowered.Remove(puppet);

    static AnimationController? Beaten(Puppet puppet) =>
        puppet.Fighter.Movement is { Falls: true, Leaves: false } && puppet.Model.Node.Get<AnimationController>() is { } robot && robot.m_objHealthSystem.WillDie()
            ? robot : null;

    /// <summary>The last one of a team stays where it lies.</summary>
    static bool IsDue(Puppet puppet, AnimationController beaten) =>
        puppet.SecondsLeft < (beaten.state.IsSpecialReaction() ? Hurries : Needs)
        && TagTeamController.Instance_TagteamController is { IsDecided: false } teams
        && teams.CanSwap(beaten.m_ePlayerType == ePlayerType.USER_ROBOT ? RobotType.PLAYER : RobotType.OPPONENT);
}
