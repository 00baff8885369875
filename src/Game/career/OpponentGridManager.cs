using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The rivals before a fight. Those of the next two fights are shown dimmed behind them. After a win, the beaten team is crossed out first.
/// </summary>
public sealed class OpponentGridManager : Component
{
    const float CrossSoundDelay = 0.3f;

    static readonly Vector4[] Tints = [Vector4.One, new(0.3f, 0.3f, 0.3f, 1), new(0.2f, 0.2f, 0.2f, 0.63f)];

    Grid[] _rows = [];

    Node Beaten => field ??= Node["DefeatedOppGrid"];
    Node Backdrop => field ??= Node["AlphaPanel/AlphaBg"];

    /// <summary>The cards of this fight's rivals, in the team's order.</summary>
    public List<RobotCardHandler> OpponentRobotHandlers { get; } = [];

    public List<PrefightSupportCardHandler> SupportCards { get; } = [];

    protected override void OnCreate() => _rows = [.. Enumerable.Range(1, Tints.Length).Select(row => Node.Find<Grid>($"OpponentGrid_{row}"))];

    /// <summary>Shows the teams.</summary>
    /// <param name="next">The fight that follows.</param>
    /// <param name="won">The fight whose beaten team is crossed out first, if any.</param>
    /// <param name="beatenShown">Called after that.</param>
    public void InitData(ChosenFight next, CareerPlace? won, Action beatenShown)
    {
        Show(next, rows: won is { EndsLadder: true } ? 0 : _rows.Length);
        Beaten.On = won != null;
        if (won is { } fight)
            Run(CrossOut(fight.FightInfo.Rivals, fight.EndsLadder, beatenShown));
    }

    /// <summary>The rivals of the next fight and, dimmed, those of the fights after it.</summary>
    public void Show(ChosenFight fight, int rows)
    {
        ResetScreen();
        foreach ((int row, List<RivalRobotCardInfo> team) in fight.LaterRivals.Prepend(fight.Rivals).Take(rows).Index())
            FillRow(row, team, fight.Terms.HidesRivals);
        _rows[0].Node.Settle();
    }

    public void ResetScreen()
    {
        OpponentRobotHandlers.Clear();
        SupportCards.Clear();
        foreach (Grid row in _rows)
            row.Node.Clear();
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

    IEnumerable<Wait> CrossOut(List<RivalRobotCardInfo> team, bool endsLadder, Action beatenShown)
    {
        Node[] slots = [.. Beaten.Children];
        Backdrop.Settle();             // dims the teams that are still to come
        Backdrop.On = !endsLadder;
        _rows[0].Node.On = false;
        Beaten.Settle();
        foreach ((int place, Node slot) in slots.Index())
        {
            slot["cross"].On = false;
            slot.Find("card")?.Destroy();
            slot.On = place < team.Count;
            if (slot.On)
                CardMaker.RivalCard(team[place], new Node("card", slot), isHidden: false);
        }
        Beaten.Own<Grid>().Reposition();

        foreach (Node slot in slots.Take(team.Count))
        {
            Node cross = slot["cross"];
            cross.Replay();
            After(CrossSoundDelay, PlayCrossAnimationSound);
            while (cross.IsPlaying())
                yield return Wait.Step;
        }
        Beaten.Replay();
        while (Beaten.IsPlaying())
            yield return Wait.Step;

        Beaten.On = false;
        if (!endsLadder)
        {
            Backdrop.Replay();
            _rows[0].Node.Replay();
            while (_rows[0].Node.IsPlaying())
                yield return Wait.Step;
            Backdrop.On = false;
        }
        beatenShown();
    }

    static void PlayCrossAnimationSound() => MenuSounds.Play(eSoundName.X5_sfx_defeated);

    static void Tint(Node card, Vector4 tint)
    {
        foreach (Widget part in card.All<Widget>())
            part.Color *= part is Label ? Vector4.Zero : tint;      // the row in front would hide half of each name
    }
}
