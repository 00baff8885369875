namespace Clankdown.Game;

/// <summary>A challenge in the list: the player's progress, and how long it is open.</summary>
public sealed class ChallengeRow : Component
{
    CChallenge _challenge = null!;
    Node _item = null!, _comingSoon = null!;
    Label _time = null!;
    Action _chosen = null!;

    public void ShowSelection() => _item["selected"].On = _challenge == CFight.Chosen?.Challenge;

    public void Fill(CChallenge challenge, Action chosen)
    {
        _challenge = challenge;
        _chosen = chosen;
        _item = Node["challenge_item_bg"];
        _time = _item.Find<Label>("time");
        _comingSoon = _item["coming_soon_badge"];
        _item.Find<Label>("challenge_name").Text = challenge.GetChallengeNameText();
        _item["completed"].On = ChallengePrefs.HasPlayerWonAllRewardsFor(challenge.m_skey);

        (int won, int rewards) = (ChallengePrefs.TotalRewardsWonFor(challenge.m_skey), challenge.GetRewardsCount());
        Slider progress = _item.Find<Slider>("challenge_progress");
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
        _time.Text = TimeOf(_challenge);
        _time.Node.On = _challenge.State != eChallangeState.ALWAYS_ACTIVE;
        _comingSoon.On = _challenge.State == eChallangeState.INACTIVE;
    }

    [Press("challenge_item_bg")]
    void Choose() => _chosen();
}
