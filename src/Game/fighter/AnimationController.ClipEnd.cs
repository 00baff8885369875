using System.Numerics;
using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <content>What happens when a clip has ended, up to the end of the whole fight.</content>
public sealed partial class AnimationController
{
    const float TagSeconds = 0.6f;

    /// <summary>The fight's end has been shown.</summary>
    public bool ShowWinScreen;

    public bool m_bInUpperBlockReactionWhileResumeGame;

    public Vector3 myPos;
    public Quaternion myRot = Quaternion.Identity;

    /// <summary>A tag is over a little later.</summary>
    public void InvokeTimeScale() => After(TagSeconds, ResetTimeScale);

    public void ResetTimeScale()
    {
        GameStateMachine.SetState(GameState.Fight_With_AI);
        if (IsPlayers)
            SwipeInputBuffer.Instance.ShouldBlockInput = false;
    }

    /// <summary>The fight goes on after a pause: whoever held the guard has let go meanwhile.</summary>
    public void UnblockUpperblock()
    {
        m_bInUpperBlockReactionWhileResumeGame = state == UpperBlockReaction;
        if (!IsInBlockReaction() && state != UpperBlock)
            return;

        if (state == UpperBlock)
            SetState(Stance, Blend);
        if (IsPlayers)
            SwipeInputBuffer.Instance.PrimaryBuffer.ClearQueue();
    }

    /// <summary>Called when the last fall of the other side has been shown.</summary>
    public void PlayWinAnimation()
    {
        TagTeamController teams = TagTeamController.Instance_TagteamController!;
        QTEventManager.Instance.ExitQTE();
        teams.m_objHud?.HideHUDForWinanimation();
        Node.World = myPos;
        SetState(Win, Blend);
        m_objSpecialCamera?.SPCamState = eSpCameraState.Win;
        teams.m_objHud?.ChangeScaleWhileSpecialMove(Vector3.Zero);
        (IsPlayers ? teams.GetCurrentOpponent() : teams.GetCurrentPlayer()).m_goParent.On = false;
    }

    void FollowClipEnd()
    {
        bool hasEnded = animState is not { IsPlaying: true };
        if (GameStateMachine.State is GameState.GamePaused or GameState.GameOver or GameState.GameWon or GameState.GameLose)
        {
            if (hasEnded && GameStateMachine.State is GameState.GameOver or GameState.GameWon)
                Player.Enabled = false;
            return;
        }
        if (!hasEnded)
            return;

        eCharacterState next = Row.nextState;
        if (next != None)
            GoOn(next);
        else if (state == Win && !ShowWinScreen)
            EndFight();
    }

    void GoOn(eCharacterState next)
    {
        if (FinishesLesson())
            return;

        switch (state)
        {
            case UpperBlockReaction when LetsGuardGo():
                next = Stance;
                break;
            case GetOutChest or GetOutBack or GetOut:
                TagTeamController.Instance_TagteamController?.DisableRobot((RobotType)m_ePlayerType);
                return;
            case GetIn:
                if (rootMotionComputer != null)
                    rootMotionComputer.Enabled = true;
                TagTeamController.Instance_TagteamController?.DisableRobot((RobotType)m_ePlayerType);
                RePositionForRingCollision();
                break;
            case SP1 or SP2 or SP3:
                EndSpecial();
                break;
            case SP1Reaction or SP2Reaction or SP3Reaction:
                SwipeInputBuffer.Instance.UnBlockInput();
                robotConfiguration?.DisableShield();
                break;
        }
        SetState(next, Blend);
    }

    /// <summary>After a blow on the guard: the player's is still up while the input asks for it, the rival's mind decides on its own.</summary>
    bool LetsGuardGo()
    {
        if (!m_bInUpperBlockReactionWhileResumeGame && (!IsPlayers || SwipeInputBuffer.Instance.PrimaryBuffer.HasContents))
            return false;

        m_bInUpperBlockReactionWhileResumeGame = false;
        return true;
    }

    void EndFight()
    {
        GameStateMachine.SetState(IsPlayers ? GameState.GameWon : GameState.GameLose);
        ShowWinScreen = true;
        hIGM?.ShowWinScreen();
    }
}
