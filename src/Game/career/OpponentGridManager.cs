using System.Numerics;

namespace Clankdown.Game;

/// <summary>The rivals before a fight. Those of the next two fights are shown dimmed behind them.</summary>
public sealed class OpponentGridManager : Component
{
    const int Rows = 3;

    static readonly Vector4[] Tints = [Vector4.One, new(0.3f, 0.3f, 0.3f, 1), new(0.2f, 0.2f, 0.2f, 0.63f)];

    Grid[] _rows = [];

    BeatenTeam Beaten => field ??= Node["DefeatedOppGrid"].Add<BeatenTeam>();
    Node Backdrop => field ??= Node["AlphaPanel/AlphaBg"];

    /// <summary>The cards of this fight's rivals, in the team's order.</summary>
    public List<RobotCardHandler> OpponentRobotHandlers { get; } = [];

    public List<PrefightSupportCardHandler> SupportCards { get; } = [];

    protected override void OnCreate() => _rows = [.. Enumerable.Range(1, Rows).Select(row => Node.Find<Grid>($"OpponentGrid_{row}"))];

    /// <summary>The rivals of the next fight and, dimmed, those of the fights after it.</summary>
    public void Show(ChosenFight fight, int rows = Rows)
    {
        ResetScreen();
        foreach ((int row, List<RivalRobotCardInfo> team) in fight.LaterRivals.Prepend(fight.Rivals).Take(rows).Index())
            FillRow(row, team, fight.Terms.HidesRivals);
        _rows[0].Node.Settle();
    }

    /// <summary>Shows how strong the robots are in this fight.</summary>
    public void ShowStrength(ChosenFight fight)
    {
        foreach ((RobotCardHandler card, RobotCardInfo robot) in OpponentRobotHandlers.Zip(fight.Rivals))
            card.ShowStrength(fight.StrengthOf(robot));
    }

    /// <summary>Crosses out the team of the last fight. Then this fight's rivals come forward.</summary>
    public IEnumerable<Wait> Replace(ChosenFight won)
    {
        Node front = _rows[0].Node;
        Backdrop.Settle();             // dims the teams that are still to come
        front.On = false;
        foreach (Wait step in Beaten.CrossOut(won))
            yield return step;

        Backdrop.Replay();
        front.Replay();
        while (front.IsPlaying())
            yield return Wait.Step;
        Backdrop.On = false;
    }

    public void ResetScreen()
    {
        OpponentRobotHandlers.Clear();
        SupportCards.Clear();
        foreach (Grid row in _rows)
            row.Node.Clear();
        Beaten.Node.On = Backdrop.On = false;
    }

    public void AnimatePowedCardIcon() => SupportCards.ForEach(card => card.AnimatePowerCardSymbolforOpponent());

    public void AnimatePowedCardBoostIcon() => SupportCards.ForEach(card => card.AnimateBoostPowerTextforOpponent());

    void FillRow(int row, List<RivalRobotCardInfo> team, bool isHidden)
    {
        foreach (RivalRobotCardInfo rival in team)
        {
            Node slot = new("slot", _rows[row].Node);
            RobotCardHandler card = CardMaker.RivalCard(rival, slot, isHidden);
            if (row > 0)
                Tint(card.Node, Tints[row]);
            else
                AddFront(slot, card, rival);
        }
        _rows[row].Reposition();
    }

    void AddFront(Node slot, RobotCardHandler card, RivalRobotCardInfo rival)
    {
        OpponentRobotHandlers.Add(card);
        if (rival.HasSupport)
            card.Glow();
        SupportCards.Add(CardMaker.PrefightSupportCard(CreatePrefightSupportCardInfo(rival), slot, isRivals: true));
    }

    static StructPrefightSupportCard CreatePrefightSupportCardInfo(RivalRobotCardInfo rival)
    {
        List<eOpponentSupportCard> cards = rival.SupportCards;
        return new()
        {
            cardType = rival.RobotCardType,
            isHealthCardBoosted = cards.Contains(eOpponentSupportCard.HealthBoostCard),
            isDamageCardBoosted = cards.Contains(eOpponentSupportCard.DamageBoostCard),
            isHealthCardAvailable = cards.Exists(card => card is eOpponentSupportCard.HealthCard or eOpponentSupportCard.HealthBoostCard),
            isDamageCardAvailable = cards.Exists(card => card is eOpponentSupportCard.DamageCard or eOpponentSupportCard.DamageBoostCard),
        };
    }

    static void Tint(Node card, Vector4 tint)
    {
        foreach (Widget part in card.All<Widget>())
            part.Color *= part is Label ? Vector4.Zero : tint;      // the row in front would hide half of each name
    }
}
