using System.Numerics;

namespace Clankdown.Game;

/// <content>Helpers for clip events and trials; no rule of the fight calls them.</content>
public sealed partial class AnimationController
{
    const float BufferSeconds = 0.5f;
    const float Apart = 1.5f;

    eCharacterState _bufferedState;
    double _bufferedAt;

    /// <summary>A state to be entered as soon as the rival reels.</summary>
    public eCharacterState BufferedState { set => (_bufferedState, _bufferedAt) = (value, Clock.Game.Now); }

    public void ProcessBufferState()
    {
        if (Clock.Game.Since(_bufferedAt) > BufferSeconds)
            _bufferedState = eCharacterState.None;
        if (bIsReadyToAct && opponentAnimController?.IsInReaction() == true)
            SetState(_bufferedState, Blend);
    }

    public bool InDistance(out Vector3 way) => InDistanceForAutoAlign(out way, Apart);

    /// <summary>Keeps the player's robot off its rival.</summary>
    public void EnsureMPDistance(Vector3 position)
    {
        if (IsPlayers && opponent != null && Vector3.Distance(position, opponent.World) < Apart)
            Node.World = opponent.World - Node.Forward * Apart;
    }
}
