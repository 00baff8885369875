using static Clankdown.Rules.SpecialPowerMeter;

namespace Clankdown.Game;

/// <content>The player's three special buttons: each is lit when its section of the meter is full and a press on it would count.</content>
public sealed partial class HUDScreen
{
    const float PressBlocks = 0.5f;

    SpecialButton[] _specials = [];
    Dictionary<eSpecialPowerType, Node> _locks = [];
    Node _missing = null!;

    /// <summary>Shows the buttons and locks that fit the meter of the player's robot in the ring.</summary>
    public void SetCurrentPlayersSpButtons()
    {
        if (Player is not { specialMeter: var meter } robot)
            return;

        for (int i = 0; i < _specials.Length; i++)
            _specials[i].Node.On = (int)meter.sp_level >= (i + 1) * (int)SP_LEVEL.LEVEL_1 && robot.SpecialScene.IsPossible
                && RingLesson.AllowsSpecial(i);
        foreach ((eSpecialPowerType special, Node node) in _locks)
            ShowLock(node, special, meter.MaxLevel < ((int)special + 1) * (int)SP_LEVEL.LEVEL_1);
    }

    /// <summary>Called when another section of the meter is full, or the last one is gone.</summary>
    public void OnLevelChanged(SP_LEVEL level)
    {
        switch (level)
        {
            case SP_LEVEL.LEVEL_1:
                if (GameStateMachine.IsRunning)
                    MenuSounds.Play(eSoundName.X5_sfx_sp1_active);
                Wake(0);
                break;
            case SP_LEVEL.LEVEL_2:
                MenuSounds.Play(eSoundName.X5_sfx_sp2_active);
                Wake(1);
                break;
            case SP_LEVEL.LEVEL_3:
                MenuSounds.Play(eSoundName.X5_sfx_sp3_active);
                Wake(2);
                break;
        }
    }

    public void PlayerSpBtnPressed(Node button)
    {
        if (Teams is { QuickTime.IsActive: true } || GameStateMachine.IsPaused || GameStateMachine.IsDecided)
            return;

        Teams?.Input.Close(PressBlocks);
        int special = button.Own<Button>().Index;
        if (!RingLesson.AllowsSpecial(special))
        {
            Tutor.m_FtueIngame?.Remind();
            RingSounds.Refuse();
            return;
        }

        PlayTap();
        Player?.specialMeter.Ask(special);
    }

    public void PauseButtonClicked(Node button)
    {
        if (_fight == null || !InGameController.IsValidForPause())
            return;

        PlayTap();
        _fight.OpenPauseMenu();
    }

    void FindSpecialButtons()
    {
        _specials = [.. Enumerable.Range(0, 3).Select(index => new SpecialButton(m_BottomLeft[$"sp{index + 1}_filled"], index, PlayerSpBtnPressed))];
        _locks = new() { [eSpecialPowerType.SP_2] = m_BottomLeft["locksp2"], [eSpecialPowerType.SP_3] = m_BottomLeft["locksp3"] };
        foreach ((eSpecialPowerType special, Node node) in _locks)
            node.Own<Button>().Pressed = _ => ExplainLock(special);
        _missing = m_BottomLeft["missing"];
        _missing.On = false;
        _pause.Own<Button>().Pressed = PauseButtonClicked;
    }

    /// <summary>A lock shows at which level of the robot it opens.</summary>
    void ShowLock(Node node, eSpecialPowerType special, bool isLocked)
    {
        node.On = isLocked;
        if (!isLocked || Player is not { } robot)
            return;

        int level = GameCalculation.Instance.GetUnlockLevel(special, robot.robotConfiguration.m_objRobotInfo.RobotCardType);
        node.Find<Label>("opens_at").Term = $"level_no_upgrade_card_text|{level}";
    }

    void ExplainLock(eSpecialPowerType special)
    {
        if (Player?.robotConfiguration.m_objRobotInfo is { } robot)
            Refuse($"special_needs_level|{robot.RobotDisplayName}|{GameCalculation.Instance.GetUnlockLevel(special, robot.RobotCardType)}");
    }

    /// <summary>A special or a buff was pressed too early: says what is missing.</summary>
    void Refuse(string missing)
    {
        RingSounds.Refuse();
        _missing.Own<Label>().Term = missing;
        _missing.Replay();
    }

    /// <summary>The newest section pulses. While a buff fills the meter the others keep pulsing, and it flashes.</summary>
    void Wake(int newest)
    {
        bool isFilling = Player?.specialMeter is { IsFillingUp: true } or { IsTakingStolen: true };
        if (!isFilling)
            for (int i = 0; i < newest; i++)
                _specials[i].Rest();
        _specials[newest].Wake(isFilling);
    }
}
