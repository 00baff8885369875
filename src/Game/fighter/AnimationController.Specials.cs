using System.Globalization;
using System.Numerics;
using static Clankdown.Game.eCharacterState;

namespace Clankdown.Game;

/// <content>Specials are staged: both robots stand on fixed marks, each in a clip that was made for the other's.</content>
public sealed partial class AnimationController
{
    const float SpecialNearness = 0.95f;

    /// <summary>The robot tries a special; its meter has called. Who is about to fall, on either side, takes part in none.</summary>
    public void PerformSpecialMove(eCharacterState special)
    {
        if (specialMeter?.IsInSpecial != true || opponentAnimController is not { } rival || WillDie || rival.WillDie)
            return;
        if (rival.IsInGetUp() && !rival.bIsReadyToAct)
            return;

        SuccessfulSpecialMove(special);
    }

    /// <summary>The third special, at once and for free.</summary>
    public void PerformRipOffOnQTESuccess()
    {
        GameStateMachine.SetState(GameState.Fight_With_AI);
        Stage(SP3);
        hIGM?.HideScreen("nguiHUD");
    }

    public void MissedSpecialMove(eCharacterState special) => SetState(Failed(special), Blend);

    public void BlockedSpecialMove(eCharacterState special)
    {
        if (!special.IsSpecial())
            return;

        // there is no guard against the third one
        bool holds = special != SP3;
        opponentAnimController?.SetState(holds ? UpperBlockReaction : SP3Reaction, Blend);
        SetState(holds ? Failed(special) : special, Blend);
    }

    void SuccessfulSpecialMove(eCharacterState special)
    {
        int number = special.SpecialNumber();
        string robot = robotConfiguration!.m_objRobotInfo.m_strRobotName;
        Stage(special);
        ShowWeaponsFor(MoveType.SPECIAL_MOVE);
        Announce(Texts.Of($"{robot}_{RobotConfig.Word(special)}_title"), Texts.Of("sp_no_active_text").Replace("*", number.ToString(CultureInfo.InvariantCulture), StringComparison.Ordinal));

        TagTeamController? teams = TagTeamController.Instance_TagteamController;
        if (IsPlayers && teams != null)
        {
            StatsData.Instance.m_SPButtonPressed = true;
            StatsData.Instance.m_UseSpecialPower++;
            FightAnalysisData.Instance.SetSpecialPerformed(m_ePlayerType, teams.GetCurrentPlayer(), teams.GetCurrentOpponent(), number);
        }
        teams?.m_objHud?.ChangeScaleWhileSpecialMove(Vector3.Zero);
    }

    void Stage(eCharacterState special)
    {
        ReturnHome();
        PutOpponentInFront(SpecialNearness * (animInfoList[(int)special]?.hitDist ?? 0));
        SetState(special, Blend);
        opponentAnimController!.SetState(special.SpecialReaction(), Blend);
        m_objSpecialCamera?.SPCamState = eSpCameraState.SP1 + special.SpecialNumber() - 1;
    }

    void EndSpecial()
    {
        TagTeamController? teams = TagTeamController.Instance_TagteamController;
        m_objSpecialCamera?.SPCamState = eSpCameraState.None;
        SwipeInputBuffer.Instance.UnBlockInput();
        (robotConfiguration as NormalRobotConfig)?.HideAllWeapons();
        ShowWeaponsFor(MoveType.LP_HP_MOVE);
        ReturnHome();
        if (opponentAnimController is { } rival)
        {
            rival.Node.WorldRotation = rival.myRot;
            PutOpponentInFront(SafeDistance);
        }
        teams?.m_objGameCamera?.Snap();
        teams?.m_objHud?.ChangeScaleWhileSpecialMove(Vector3.One);
        teams?.m_notificationController?.EndSpecial();
    }

    void ShowWeaponsFor(MoveType move)
    {
        if (robotConfiguration is NormalRobotConfig model)
            model.ShowHideMoveSpecificWeaponForRobot(model.m_objRobotInfo.m_eRobotName, move);
    }

    void ReturnHome() => (Node.World, Node.WorldRotation) = (myPos, myRot);

    /// <summary>At this distance along the robot's own forward; the rival keeps its height.</summary>
    void PutOpponentInFront(float distance)
    {
        if (opponent != null)
            opponent.World = (Node.World + Node.Forward * distance) with { Y = opponent.World.Y };
    }

    static eCharacterState Failed(eCharacterState special) => special switch
    {
        SP1 => SP1Fail,
        SP2 => SP2Fail,
        _ => None,
    };
}
