using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// The result of a fight (victory screen, also shown after a defeat). Everything is paid and saved before the animation begins. Any press skips to its end.
/// </summary>
public sealed class WinScreen : ResultScreen
{
    const float SecondsToRead = 1.2f;       // a press cannot close it sooner: players who are still attacking would never see it
    const float BetweenCards = 0.12f;
    const float Aside = 1.5f, AsideSeconds = 0.6f;      // the camera moves this many metres to the left, so that the cards do not hide the winner

    FightResult? _result;
    ResultCard[] _cards = [];

    bool _isAside;

    Node Time => Node["total_time"];
    Node Earned => Node["digiEarned_points"];
    Node Damage => Node["total_damage_text"];
    Node Balance => Node["total_digi_coins"];
    Node Gold => Node["total_gold_coins"];
    Node Advice => Node["advice"];
    Node CoinBoost => Node["digi_boost_text"];
    Node XpBoost => Node["xp_boost_text"];
    Node NoCoinBoost => Node["digi_boost_discription"];
    Node NoXpBoost => Node["xp_boost_discription"];

    bool IsExhibition => Fight.Chosen is ExhibitionFight;

    public override void ShowScreen()
    {
        base.ShowScreen();
        UpdateScreen();
        FightStatistics.NoteShown(Fight.Chosen);
        HideFigures();
        if (IsExhibition)
            Begin(ShowTitleAlone());
        else
            Begin(ShowFigures().Concat(ShowCards()).Concat(CountBoosts()).Concat(FillBars()));
    }

    /// <summary>Shows the fight's result, which has been saved already.</summary>
    public void UpdateScreen()
    {
        _result = Fight.Result;
        ShowTitle("[FBC442]");
        if (_result != null)
            FillFigures(_result);
    }

    /// <summary>The result of an exhibition has no animation to skip. Any press closes it once it can be read.</summary>
    public override void SkipAnimation()
    {
        if (!IsExhibition)
            base.SkipAnimation();
    }

    protected override void Leave()
    {
        if (TrialFight.Next is { } trial)
        {
            Fight.Leave();
            trial.Start();
            return;
        }
        GoToMenu(withAdvert: true);
    }

    protected override void ShowEnd()
    {
        SettleFigures();
        foreach (ResultCard card in _cards)
            card.ShowEnd();
    }

    IEnumerable<Wait> ShowTitleAlone()
    {
        yield return Slam();
        if (DailyExhibitionSystem.instance?.currentExhibition is { IsWaitingForClaim: true } exhibition)
        {
            Node pay = Node["exhibition_pay"];
            Write(pay, Texts.Say($"exhibition_pay_waits|{Currency.DigiPoints(exhibition.Reward)}"));
            pay.Replay();
        }
        if (!Fight.Report.IsWon)
        {
            Node why = Node["exhibition_why"];
            Write(why, LostFight.ReasonOf(Fight.Report));
            why.Replay();
        }
        yield return Wait.Seconds(SecondsToRead);
        AnyKey anyKey = Node["press_key"].Add<AnyKey>();
        anyKey.TakesEscape = true;
        anyKey.Offer(GotoRewardScreen);
    }


    // the numbers of the result, and the order in which they appear

    void FillFigures(FightResult result)
    {
        FightAnalysisData fight = Fight.Report;
        Saved.Game.ChargeBatteries();       // the next screen shows them
        _cards = [.. result.Robots.Select((_, place) => Node[$"CardBg{place + 1}"].GetOrAdd<ResultCard>())];
        foreach ((int place, ResultCard card) in _cards.Index())
            card.Fill(result.Robots[place], fight.Players[place]);

        int damage = fight.Players.Sum(robot => (int)robot.DamageDone);
        Write(Time, Wording.Labelled("match_time_text", Strings.MinutesAndSeconds(fight.m_fFightTime)));
        Write(Damage, Wording.Labelled("total_damage_text", Texts.Number(damage)));
        Write(Gold, Currency.Gold(result.previousGoldPoints));
        Write(Advice, fight.IsWon ? "" : LostFight.ReasonOf(fight));
        WriteBoost(CoinBoost, result.boostCoins > 0, "digi_booster_text", "no_digi_booster_text", Currency.DigiPoints(result.boostCoins));
        WriteBoost(XpBoost, result.XPboostPercent > 0, "xp_booster_text", "no_xp_booster_text", "+" + Texts.Percent(result.XPboostPercent));
        WriteEarned(result.digiCoinsEarned);
        WriteBalance(result.previousDigiPoints);
    }

    void HideFigures()
    {
        foreach (Node part in (Node[])[Node["alphaBg"], Node["Bg"], Time,
            Earned, Damage, Balance, Gold, Advice, CoinBoost, XpBoost, NoCoinBoost, NoXpBoost])
            part.On = false;
        for (int place = 1; place <= PlayerGameData.TeamSize; place++)
            Node[$"CardBg{place}"].On = false;
    }

    IEnumerable<Wait> ShowFigures()
    {
        yield return Slam();
        ClearWinner();
        Node["text_bg"].On = false;
        Balance.On = Gold.On = Node["Bg"].On = true;
        WriteEarned(0);
        MenuSounds.Play(eSoundName.X5_sfx_result_slam);
        foreach (Node figure in (Node[])[Time, Earned, Damage])
            figure.Replay();
        foreach (Wait wait in Count(0, _result!.digiCoinsEarned, WriteEarnedSoFar))
            yield return wait;
    }

    /// <summary>Blurs the arena behind the cards, and moves the camera so that the winner is beside them.</summary>
    void ClearWinner()
    {
        DimFight(clearFrom: 0.55f);
        if (!_isAside && App.Current.Top.All<SpecialCamera>().FirstOrDefault(flight => flight.MySpCam.Enabled) is { } camera)
            Run(GoAside(camera.MySpCam.Node));
        _isAside = true;
    }

    static IEnumerable<Wait> GoAside(Node camera)
    {
        for (float share = 0; share < 1; share += Clock.Real.Step / AsideSeconds)
        {
            camera.Position = Vector3.UnitX * (Aside * Ease.InOut(share));
            yield return Wait.Step;
        }
        camera.Position = Vector3.UnitX * Aside;
    }

    IEnumerable<Wait> ShowCards()
    {
        foreach (ResultCard card in _cards)
        {
            card.Node.Replay();
            yield return Wait.RealSeconds(BetweenCards);
        }
        foreach (ResultCard card in _cards)
            card.ShowGain();
        Advice.Replay();
    }

    IEnumerable<Wait> CountBoosts()
    {
        XpBoost.Replay();
        CoinBoost.Replay();
        if (_result!.XPboostPercent > 0)
            foreach (Routine count in _cards.Select(card => card.CountBoost()).ToArray())
                yield return Wait.For(count);

        if (_result.boostCoins > 0)
            foreach (Wait wait in Count(_result.digiCoinsEarned, _result.digiCoinsEarned + _result.boostCoins, WriteEarnedSoFar))
                yield return wait;
    }

    IEnumerable<Wait> FillBars()
    {
        if (!Array.TrueForAll(_cards, card => card.WasAtMaxLevel))
            MenuSounds.Play(eSoundName.X5_sfx_xp_bar_fill);
        foreach (Routine bar in _cards.Select(card => card.FillBar()).ToArray())
            yield return Wait.For(bar);
        ShowNextButton();
    }

    void SettleFigures()
    {
        ClearWinner();
        Node["text_bg"].On = false;
        Node["Bg"].On = true;
        foreach (Node part in (Node[])[Title, Time, Earned, Damage, Balance, Gold, Advice, .. _cards.Select(card => card.Node)])
            part.Settle();
        SettleBoost(CoinBoost, _result!.boostCoins);
        SettleBoost(XpBoost, _result.XPboostPercent);
        WriteEarnedSoFar(_result.digiCoinsEarned + _result.boostCoins);
    }

    /// <summary>A missing bonus is not mentioned if the player has skipped the animation.</summary>
    static void SettleBoost(Node label, int bonus)
    {
        if (bonus > 0)
            label.Settle();
        else
            label.On = false;
    }

    /// <summary>Tells a player without a bonus how to get one.</summary>
    [Press("digi_boost_text")] void ShowDigiBoostDiscription() => Explain(NoCoinBoost, NoXpBoost, _result?.boostCoins);
    [Press("xp_boost_text")] void ShowXpBoostDiscription() => Explain(NoXpBoost, NoCoinBoost, _result?.XPboostPercent);

    void Explain(Node text, Node other, int? bonus)
    {
        if (bonus > 0 || Playing is { Done: false })
            return;

        other.On = false;
        if (text.On)
            text.On = false;
        else
            text.Replay();
    }

    void WriteEarnedSoFar(int earned)
    {
        WriteEarned(earned);
        WriteBalance(Wallet.Sum(_result!.previousDigiPoints, earned));
    }

    void WriteEarned(int earned) => Write(Earned, Wording.Labelled("match_points_text", Currency.DigiPoints(earned)));
    void WriteBalance(int balance) => Write(Balance, Currency.DigiPoints(balance));

    static void WriteBoost(Node label, bool isThere, string term, string missing, string amount)
    {
        string text = isThere ? Texts.Say($"ui_labelled|[ffffff]{Texts.Of(term)}[-]|{amount}") : $"[9fb0c3]{Texts.Of(missing)}[-]";
        Write(label["Label"], text);
    }

    static void Write(Node label, string text) => label.Own<Label>().Text = text;
}
