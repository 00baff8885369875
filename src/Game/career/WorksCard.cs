using System.Numerics;

namespace Clankdown.Game;

/// <summary>The card of one of the nine works: the player's progress there and, on its back, what the whole works pays.</summary>
/// <param name="works">From 0.</param>
sealed class WorksCard(Node card, int works)
{
    const int LastWorks = Career.WorksCount - 1;

    static readonly string[] States = ["normal", "defeated", "locked", "hidden"];

    readonly Node _front = card["front"], _back = card["back"];

    /// <summary>How far the player has come there: one of the states.</summary>
    string State
    {
        get
        {
            if (Career.IsWorksWon(works))
                return "defeated";
            if (works == Career.Reached.Works)
                return "normal";
            return works == LastWorks ? "hidden" : "locked";
        }
    }

    public void Fill()
    {
        bool isLesson = !MenuRules.ShowsAllWorks;
        bool isPlayed = works == Career.Playing.Works;
        bool isWon = Career.IsWorksWon(works);
        string state = State;

        _front.Find<Sprite>("place").Name = Arenas.Of(works);
        foreach (string each in States)
            _front[$"{each}_text"].On = each == state && !isPlayed;
        _front["frame"].On = isPlayed;                              // with the same text
        _front["defeated"].On = state == "defeated";
        _front["locked"].On = state == "locked";
        _front["hidden"].On = state == "hidden";
        _front["tier_unlocked"].On = false;
        _front["showreward"].On = !isWon && !isLesson;
        ShowProgress("tier", isWon ? 1 : ShareWon(), isShown: state is "defeated" or "normal" && !isLesson);
        ShowProgress("quest", QuestSystem.Instance.GetQuestSection(works)?.Progress ?? 0, isShown: isWon);

        card.Own<Button>().IsNext = isPlayed;
        card["way_back"].On = isPlayed && !isLesson && !MenuRules.MayGoAnywhere;         // leads back to the lesson that the player left with Escape
        FillBack();
        _front.Scale = Vector3.One;
        _back.Scale = new(0, 1, 1);
    }

    /// <summary>The progress in the newest works, by won fights.</summary>
    static float ShareWon()
    {
        CareerPlace newest = Career.Reached;
        float shareOfLadder = newest.Fight / (float)Math.Max(1, newest.LadderInfo.m_iNoOfFights);
        return (newest.Ladder + shareOfLadder) / Math.Max(1, newest.WorksInfo.m_iNoOfLadders);
    }

    void ShowProgress(string what, float progress, bool isShown)
    {
        Node part = _front[$"{what}_progress"];
        part.On = isShown;
        part.Find<Label>($"{what}_progress_value").Text = Texts.Percent(progress * 100);
        part.Find<Slider>($"{what}_progress_bar").Value = progress;
    }

    void FillBack()
    {
        _back.On = true;
        var (gold, digiPoints, cards, buffs) = FightRewardSystem.Instance.TotalOf(works);
        foreach (var (i, amount) in new[] { gold, digiPoints, cards, buffs }.Index())
            _back.Find<Label>($"reward/{i + 1}/reward_item/reward_item_txt").Text = $"x {amount}";
    }
}
