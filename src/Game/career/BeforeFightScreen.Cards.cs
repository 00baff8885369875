using System.Numerics;

namespace Clankdown.Game;

/// <content>The cards of both teams: numbers including synergies, and support cards on the back.</content>
public abstract partial class BeforeFightScreen
{
    SynergyLines _ownSynergy = null!, _rivalSynergy = null!;

    /// <summary>Whether the cards show their backs.</summary>
    public bool ShowsSupport { get; private set; }

    IEnumerable<Node> Fronts => Team.PlayerRobotHandlers.Concat(Rivals.OpponentRobotHandlers).Select(card => card.Node);
    IEnumerable<Node> Backs => Team.SupportCards.Concat(Rivals.SupportCards).Select(card => card.Node);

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
        ShowsSupport = !ShowsSupport;
        if (ShowsSupport)
            CardTurn.Play(Fronts, Backs, eSoundName.X5_sfx_power_card_flip_button);
        else
            CardTurn.Play(Backs, Fronts, eSoundName.X5_sfx_power_card_unflip_button);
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

    /// <summary>Turns cards that have just been added to the side that the others show.</summary>
    protected void LayCards()
    {
        foreach (Node card in Fronts)
            card.Scale = new Vector3(ShowsSupport ? 0 : 1, 1, 1);
        foreach (Node card in Backs)
            card.Scale = new Vector3(ShowsSupport ? 1 : 0, 1, 1);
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
