namespace Clankdown.Game;

/// <content>Skills that have just acted, and the end of the fight.</content>
public sealed partial class HUDScreen
{
    const string SkillPictures = "hud_images/passive_skill_icons/";

    public void OnPassiveSkillTrigger(PassiveSkill? skill, ePassiveSkills id)
    {
        if (skill?.Player?.m_objRobotInfo.bPassiveSkillIconVisible == true)
            SideOf(skill.Type)?.ShowSkill(SkillPictures + skill.PlayerRobotName, Texts.Of($"{id}_text"));
    }

    public void StopPassiveSkillAnim(RobotType side) => SideOf(side)?.HideSkill();

    public void ShowLastPlayerKO()
    {
        if (currentPlayerIndex < _playerButtons.Count)
            _playerButtons[currentPlayerIndex].MarkLast(() => Opponent?.PlayWinAnimation());
        else
            Opponent?.PlayWinAnimation();
    }

    public void ShowLastOppKO()
    {
        HideElectric_stringsEffect();
        if (currentOpponentIndex < _opponentButtons.Count)
            _opponentButtons[currentOpponentIndex].MarkLast(() => Player?.PlayWinAnimation());
        else
            Player?.PlayWinAnimation();
    }

    public void ShowWinScreen()
    {
        _fight?.ShowScreen(Globals.IsFTUEActive && Globals.m_IsFirstFight ? InGameScreenNames.WINSCREENFTUE : InGameScreenNames.WINSCREEN);
        if (GameStateMachine.State == GameState.GameLose)
            Globals.PlayButtionClickSounds(eGroopName.Result_Screen, eSoundName.X5_music_result_lose);
        else if (GameStateMachine.State == GameState.GameWon)
            Globals.PlayButtionClickSounds(eGroopName.Result_Screen, eSoundName.X5_music_result_win);
    }

    SideDisplay? SideOf(RobotType side) => side switch
    {
        RobotType.PLAYER => _left,
        RobotType.OPPONENT => _right,
        _ => null,
    };
}
