using System.Numerics;

namespace Clankdown.Game;

/// <content>The cards of both teams: numbers including synergies, and support cards on the back.</content>
public abstract partial class BeforeFightScreen
{
    const float FlipSpeed = 16;

    SynergyLines _ownSynergy = null!, _rivalSynergy = null!;
    bool _isFlipping;
    float _closing, _opening = 1;

    /// <summary>Whether the cards show their backs.</summary>
    public bool ShowsSupport { get; private set; }

    /// <summary>Shows both teams' synergies and what they change.</summary>
    protected void ShowSynergies()
    {
        (ePassiveSkills own, ePassiveSkills rivals) = (ChosenFight.Now.PlayersSynergy, ChosenFight.Now.RivalsSynergy);
        _rivalSynergy.Show(rivals, ChosenFight.Now.HidesRivals);
        _ownSynergy.Show(own);
        Garage.Instance.KeepUsefulBoosts();
        Reflect(own, Team.PlayerRobotHandlers, Rivals.OpponentRobotHandlers);
        Reflect(rivals, Rivals.OpponentRobotHandlers, Team.PlayerRobotHandlers);
    }

    public static bool IsOpponentHavingSupportCard() => RivalsCarry(eOpponentSupportCard.HealthCard, eOpponentSupportCard.DamageCard);
    public static bool IsOpponentBoosted() => RivalsCarry(eOpponentSupportCard.HealthBoostCard, eOpponentSupportCard.DamageBoostCard);

    public static bool IsPlayerHavingSupportCard() => Garage.Instance.Team.Exists(robot => robot.HasSupport);

    /// <summary>Turns all cards: robots on one side, their support cards on the other. A swipe over the screen does the same.</summary>
    [Press("flipButton")]
    public virtual void TurnCards()
    {
        _closing = 1;
        _opening = 0;
        _isFlipping = true;
        ShowsSupport = !ShowsSupport;
        MenuSounds.Play(ShowsSupport ? eSoundName.X5_sfx_power_card_flip_button : eSoundName.X5_sfx_power_card_unflip_button);
    }

    [Press("OppSynBg")]
    void ExplainSynergy()
    {
        if (ChosenFight.Now.RivalsSynergy == ePassiveSkills.None)
            PopUpController.Instance.ShowMsgPopUp(new(Texts.Of("synergy_inactive"), Texts.Of("synergy_deactive_text"))
            {
                Buttons = [Texts.Capitals("SynergyStore_button")],
            });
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
        LayCards();
    }

    /// <summary>Turns all cards to one side, also those that have just been added.</summary>
    protected void LayCards()
    {
        IEnumerable<Node> robots = Team.PlayerRobotHandlers.Concat(Rivals.OpponentRobotHandlers).Select(card => card.Node);
        IEnumerable<Node> supports = Team.SupportCards.Concat(Rivals.SupportCards).Select(card => card.Node);
        Narrow(ShowsSupport ? robots : supports, _closing);
        Narrow(ShowsSupport ? supports : robots, _opening);

        static void Narrow(IEnumerable<Node> cards, float width)
        {
            foreach (Node card in cards)
                card.Scale = new Vector3(width, 1, 1);
        }
    }

    static bool RivalsCarry(eOpponentSupportCard one, eOpponentSupportCard other) =>
        ChosenFight.Now.Info?.Opponents.Any(rival => rival.SupportCards.Any(card => card == one || card == other)) == true;

    static void Reflect(ePassiveSkills skill, List<RobotCardHandler> own, List<RobotCardHandler> others)
    {
        if (own.Count == 0 || PassiveSkills.Instance.GetSkillInfo(skill) is not { robotList.Count: > 1 } info)
            return;

        if (info is { ChangesRivals: true, ChangesTeam: true })
            own[0].ReflectAPS(others, skill);
        else
            own.ForEach(card => card.ReflectAPS(null, skill));
    }
}
