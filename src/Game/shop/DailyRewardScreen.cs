namespace Clankdown.Game;

/// <summary>
/// The daily reward. The game starts with this page if there is a reward to collect. Whoever opens it after that sees tomorrow's.
/// </summary>
public sealed partial class DailyRewardScreen : BaseScreen
{
    DailyCalendar _calendar = null!;
    Reward _todaysReward = new();
    Routine? _running;

    /// <summary>Whether the reward was collected since the screen was opened, by the button or by the reel.</summary>
    bool _isTaken;

    public override Around Around => Around.Nothing;

    public override void GetAllHandler()
    {
        _calendar = new();
        FindParts();
    }

    public override void ShowScreen()
    {
        base.ShowScreen();
        _isTaken = false;
        UpdateScreenData();
    }

    public override void HideScreen()
    {
        _running?.Stop();
        ClearPresents();
        base.HideScreen();
    }

    /// <summary>A reward that was not collected can still be found by its button on the first screen.</summary>
    public override void BackButtonPressed() => Leave();

    [Press("collect_button")]
    void CollectReward()
    {
        if (_isTaken)
            return;

        Take(times: 1);
    }

    /// <summary>A short reel doubles points and energy.</summary>
    [Press("double_it_button")]
    void DoubleTheReward() => Reels.Play(Reels.DailyReward, CollectAdReward);

    void CollectAdReward(int amount)
    {
        if (_isTaken || !Node.On)
            return;

        Take(times: 2);
    }

    [Press("ok_button")]
    void OkClicked() => Leave();

    void Leave()
    {
        HideScreen();
        if (!m_MainMenuController.PopScreen())
            m_MainMenuController.ShowLanding();
    }

    void Take(int times)
    {
        _isTaken = true;
        _running = Run(FlyToCounter(times));
        DailyCalendar.Take(_todaysReward, times, GameDate.Today);
        if (times == 1)
            _todaysReward.Gift.Count("Daily_Reward", _todaysReward.m_iDay, _todaysReward.m_iQuantity);
    }
}
