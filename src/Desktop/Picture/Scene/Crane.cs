using Clankdown.Art;
using Clankdown.Rules;

namespace Clankdown.Desktop.Picture;

/// <summary>
/// Lowers the magnet of a crane onto a robot that was knocked out, shortly before the next one takes its place.
/// The clip that drags the robot off goes on with the same cable.
/// </summary>
sealed class Crane(FightEffects effects)
{
    const float Needs = 1.3f;           // seconds until it pulls
    const float Hurries = 0.42f;        // the same after a special, so that the crane does not disturb its end
    const string Magnet = "magnet";

    readonly Dictionary<Puppet, Effect> _lowered = [];

    public void Follow(Puppet puppet)
    {
        if (!_lowered.TryGetValue(puppet, out Effect? magnet))
        {
            if (Beaten(puppet) is { } beaten && IsDue(puppet, beaten))
                _lowered[puppet] = effects.Play(Magnet, Spot.On(puppet.Fighter, Rig.Chest), puppet.Fighter);
        }
        else if (Beaten(puppet) == null)          // it is dragged off now, or was repaired
        {
            magnet.Remove();
            _lowered.Remove(puppet);
        }
    }

    public void Forget(Puppet puppet) => _lowered.Remove(puppet);

    static AnimationController? Beaten(Puppet puppet)
    {
        bool lies = puppet.Fighter.Movement is { Falls: true, Leaves: false };
        return lies && puppet.Model.Node.Get<AnimationController>() is { IsAlive: false } robot ? robot : null;
    }

    /// <summary>Whether the robot will soon be replaced. The last one of a team stays where it lies.</summary>
    static bool IsDue(Puppet puppet, AnimationController beaten) =>
        puppet.SecondsLeft < (beaten.state.IsSpecialReaction() ? Hurries : Needs)
        && Fights.Running is { IsDecided: false } teams
        && teams.Team(beaten.Side).HasReserve;
}
