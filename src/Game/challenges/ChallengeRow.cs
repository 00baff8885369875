namespace Clankdown.Game;

/// <summary>A challenge in the list: the player's progress, and how long it is open.</summary>
public sealed class ChallengeRow : Component
{
    CChallenge _challenge = null!;
    Action _chosen = null!;

    Node Item => field ??= Node["challenge_item_bg"];
    Node ComingSoon => field ??= Item["coming_soon_badge"];
    Label Time => field ??= Item.Find<Label>("time");

    public void ShowSelection() => Item["selected"].On = _challenge == Categories.Instance.Selected?.Challenge;

    public void Fill(CChallenge challenge, Action chosen)
    {
        _challenge = challenge;
        _chosen = chosen;
        Item.Find<Label>("challenge_name").Text = challenge.GetChallengeNameText();
        Item["completed"].On = ChallengePrefs.HasPlayerWonAllRewardsFor(challenge.m_skey);

        int won = ChallengePrefs.TotalRewardsWonFor(challenge.m_skey);
        int rewards = challenge.GetRewardsCount();
        Slider progress = Item.Find<Slider>("challenge_progress");
        progress.Value = (float)won / rewards;
        progress.Node.Find<Label>("outofval").Text = $"{won}/{rewards}";
        ShowTime();
    }

    /// <summary>"Ends in 02h:41m:07s", depending on its state.</summary>
    internal static string TimeOf(CChallenge challenge)
    {
        string left = challenge.GetRemainingTime();
        return challenge.State switch
        {
            eChallangeState.ACTIVE => $"{Texts.Of("endsin_text")} {left}",
            eChallangeState.INACTIVE => $"{Texts.Of("startssin_text")} {left}",
            eChallangeState.EXPIRED => $"{Texts.Of("expired_text")} {left}",
            _ => "",
        };
    }

    protected override void OnStep()
    {
        if (_challenge.State != eChallangeState.ALWAYS_ACTIVE)
            ShowTime();
    }

    void ShowTime()
    {
        Time.Text = TimeOf(_challenge);
        Time.Node.On = _challenge.State != eChallangeState.ALWAYS_ACTIVE;
        ComingSoon.On = _challenge.State == eChallangeState.INACTIVE;
    }

    [Press("challenge_item_bg")]
    void Choose() => _chosen();
}
