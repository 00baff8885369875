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

    public bool HasDoneIntro() => true;

    public bool CheckForSkipIntro()
    {
        SetState(eCharacterState.Stance, Blend);
        return true;
    }

    /// <summary>Whether a touch or Escape ends the victory; it can after a second.</summary>
    public bool CheckForWinSkip() =>
        animState?.Time >= 1 && (App.Current.Input.Released(Key.Escape) || App.Current.Input.Touches is [{ Phase: TouchPhase.Began }, ..]);

    public bool InDistance(out Vector3 way) => InDistanceForAutoAlign(out way, Apart);

    public float GetDistanceBetweenToRobots() => Marks.WayFromRival().Length();

    /// <summary>Steps up to where a special wants its rival.</summary>
    public void SnapMe(eCharacterState special)
    {
        if (!special.IsSpecial())
            return;

        Marks.FaceRival();
        Vector3 way = Node.Forward * (BlowGiven.Distance - SpecialScene.Nearness * (animInfoList[(int)special]?.hitDist ?? 0));
        if (!Space.Stops(Node, way, Footwork.UsualRadius, Footwork.RingLayer))
            Node.World += way;
    }

    /// <summary>Keeps the player's robot off its rival.</summary>
    public void EnsureMPDistance(Vector3 position)
    {
        if (IsPlayers && opponent != null && Vector3.Distance(position, opponent.World) < Apart)
            Node.World = opponent.World - Node.Forward * Apart;
    }
}
