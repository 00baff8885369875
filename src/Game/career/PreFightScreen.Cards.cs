using System.Numerics;

namespace Clankdown.Game;

/// <content>What the cards show: team skills, and on their other side the support cards.</content>
public sealed partial class PreFightScreen
{
    const float FlipSpeed = 16;

    SynergyLines _ownSynergy = null!, _rivalSynergy = null!;
    bool _showsSupport, _isFlipping;
    float _closing, _opening;

    /// <summary>Cards may be turned.</summary>
    bool bEnableSwipeInSecFtue { get; set; } = true;

    void ValidateSynergies()
    {
        List<eRobotCardName> rivals = [.. Career.m_objCurrentOpponentRobotCardInfiList.Select(robot => robot.m_eRobotName)];
        StatsData.Instance.m_IsOppTeamSynergised = rivals.Count == Globals.MAX_PLAYERS_IN_EACH_TEAM
            && _rivalSynergy.Show(rivals, Career.IsGameModifierPresent(eGameModifiers.OPPONENT_TEAM_HIDDEN));
        if (rivals.Count != Globals.MAX_PLAYERS_IN_EACH_TEAM)
            _rivalSynergy.Show([]);
        StatsData.Instance.m_IsPlayerTeamSynergised = _ownSynergy.Show([.. Career.m_objCurrentPlayerRobotCardInfoList.Select(robot => robot.m_eRobotName)]);
    }

    /// <summary>The numbers on the cards as the team skills make them.</summary>
    void ReflectSynergies()
    {
        Reflect(Career.GetCurrentPlayerSynergy(), _team.PlayerRobotHandlers, _rivals.OpponentRobotHandlers);
        Reflect(Career.GetCurrentOpponentSynergy(), _rivals.OpponentRobotHandlers, _team.PlayerRobotHandlers);
    }

    static void Reflect(ePassiveSkills skill, List<RobotCardHandler> own, List<RobotCardHandler> others)
    {
        if (own.Count == 0 || PassiveSkills.Instance.GetSkillInfo(skill) is not { robotList.Count: > 1 } info)
            return;

        if (info.attribute.ToString().Contains("Opponent_Team", StringComparison.Ordinal))
            own[0].ReflectAPS(others, skill);
        else
            own.ForEach(card => card.ReflectAPS(null, skill));
    }

    [Press("OppSynBg")]
    void ExplainSynergy()
    {
        PlayTap();
        if (!StatsData.Instance.m_IsOppTeamSynergised)
            PopUpController.Instance.ShowMsgPopUp(PopUpController.ButtonMode.WITH_CENTER_BUTTON, Texts.Of("synergy_inactive"), Texts.Of("synergy_deactive_text"),
                enableCloseBtn: false, [Texts.Of("SynergyStore_button").ToUpperInvariant()], null, null);
    }

    /// <summary>Turns all cards: robots on one side, their support cards on the other. A swipe over the screen does the same.</summary>
    [Press("flipButton")]
    public void OpponentSupportCardButtonPressed()
    {
        if (!bEnableSwipeInSecFtue || Globals.IsFTUEActive || QuestMenuController.instance?.AnyPanelOpened() == true || Globals.m_eSecondaryFtue == eSecondaryFtue.OPP_SYNERGY_ALERT)
            return;

        GoOnWithAlertAfterFlip();
        PlayerSupportCardButtonPressed();
    }

    /// <summary>The same, whatever else is going on.</summary>
    public void PlayerSupportCardButtonPressed()
    {
        (_closing, _opening, _isFlipping) = (1, 0, true);
        _showsSupport = !_showsSupport;
        Globals.PlayButtionClickSounds(eGroopName.MenuSFX, _showsSupport ? eSoundName.X5_sfx_power_card_flip_button : eSoundName.X5_sfx_power_card_unflip_button);
    }

    void StepFlip()
    {
        if (!_isFlipping)
            return;

        float step = FlipSpeed * Clock.Game.Step;
        if (_closing > 0)
            _closing = Math.Max(0, _closing - step);
        else
            _opening = Math.Min(1, _opening + step);
        _isFlipping = _opening < 1;
        IEnumerable<Node> robots = _team.PlayerRobotHandlers.Concat(_rivals.OpponentRobotHandlers).Select(card => card.Node);
        IEnumerable<Node> supports = _team.SupportCards.Concat(_rivals.SupportCards).Select(card => card.Node);
        Narrow(_showsSupport ? robots : supports, _closing);
        Narrow(_showsSupport ? supports : robots, _opening);

        static void Narrow(IEnumerable<Node> cards, float width)
        {
            foreach (Node card in cards)
                card.Scale = new Vector3(width, 1, 1);
        }
    }

    void ResetFlip() => _showsSupport = _isFlipping = false;
}
