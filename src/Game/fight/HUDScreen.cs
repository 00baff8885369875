using System.Numerics;

namespace Clankdown.Game;

/// <summary>The HUD (heads-up display) of a fight: health, special meters and timer, and all of the player's buttons.</summary>
public sealed partial class HUDScreen : BaseScreen, IScreen
{
    /// <summary>The index of each team's robot in the ring, as the buttons show it.</summary>
    public int currentPlayerIndex, currentOpponentIndex;

    InGameController? _fight;
    Node _hidePart = null!, _pause = null!;
    SideDisplay _left = null!, _right = null!;

    TagTeamController? Teams => TagTeamController.Instance_TagteamController;
    AnimationController? Player => Teams is { Players.Current: >= 0 } teams ? teams.Players.InRing.m_acRobot : null;
    AnimationController? Opponent => Teams is { Opponents.Current: >= 0 } teams ? teams.Opponents.InRing.m_acRobot : null;

    public override void GetAllHandler()
    {
        _fight = InGameController.InScene;
        _hidePart = Node["HidePart"];
        _pause = m_Top["PauseButton"];
        foreach (int number in Enumerable.Range(1, Garage.TeamSize))
            if (Node.Search($"player_{number}_btn_anim") is { } unused)
                unused.On = false;

        (m_Topleft, m_TopRight) = (_hidePart["TopLeft"], _hidePart["TopRight"]);
        (m_BottomLeft, m_BottomRight) = (_hidePart["BottomLeft"], _hidePart["BottomRight"]);
        _left = new SideDisplay(m_Topleft, m_BottomLeft);
        _right = new SideDisplay(m_TopRight, m_BottomRight);
        FindSpecialButtons();
        FindBuffEffects();
        FindTimer();
        if (ThisFight.TeachesMoves)
            HideSpBarInFTUE();
    }

    /// <summary>The fight's controller handles Escape itself.</summary>
    public override void BackButtonPressed() { }

    public override void DeviceBackKeyPressed() { }

    /// <summary>Everything that is hidden during specials.</summary>
    public void ChangeScaleWhileSpecialMove(Vector3 scale)
    {
        _hidePart.Scale = scale;
        ShowBuffs(Node.Active);
    }

    public void DisablePauseButton() => _pause.On = false;
    public void EnablePauseButton() => _pause.On = true;

    /// <summary>Where stolen special points come from: the middle of a side's meter, 0 the player's, 1 the rival's.</summary>
    public Vector3 GetSpBarPos(int side) => (side == 0 ? _left : _right).MiddleOfMeter.World;

    protected override void OnStart() => InitScreen();

    protected override void OnEnable()
    {
        Hear(() => ref SpecialPowerMeter.OnLevelChanged, OnLevelChanged);
        Hear(() => ref PassiveSkills.OnPassiveSkillTrigger, OnPassiveSkillTrigger);
        Hear(() => ref Buff.OnBuffStateChangedEvent, OnBuffStateChangedEvent);
        ShowBuffs(true);
    }

    protected override void OnDisable() => ShowBuffs(false);

    protected override void OnStep()
    {
        SetCurrentPlayersSpButtons();
        TakeKeys(App.Current.Input);
        _left.StepSkill();
        _right.StepSkill();
        UpdateTimer();
        _left.Follow(Player?.specialMeter);
        _right.Follow(Opponent?.specialMeter);
        if (RingLesson.Now is { HasFullMeter: true } lesson && Player?.state.IsSpecial() == false)
            lesson.Pass();
    }
}
