using System.Numerics;

namespace Clankdown.Game;

/// <summary>Shows the extra rewards of a fight, a ladder or a works one after the other. Each is paid at the press of Collect, before it flies to its counter.</summary>
public sealed partial class FightRewardScreen : BaseScreen, IScreen
{
    const float ClosedSeconds = 1, OpenSeconds = 0.25f, BeforeCard = 1, BeforeNext = 0.5f, CardSeconds = 0.3f;

    Node _card = null!, _collect = null!, _collectLight = null!, _light = null!, _closedChest = null!, _openChest = null!;
    Label _text = null!, _advice = null!;
    RewardCounters _counters = null!;
    Vector3 _cardPlace;
    StructFightReward? _reward;

    /// <summary>The button stands there and has not been pressed yet.</summary>
    bool CanCollect => _collect.On && _collect.Get<HitBox>()!.Enabled;

    static FightRewardSystem Rewards => FightRewardSystem.Instance;
    static Wallet Purse => PlayerGameData.Instance.m_Wallet;

    public override void GetAllHandler()
    {
        _card = Node.Find("Center/CardHolder")!;
        _cardPlace = _card.Position;
        _collect = Node.Find("Center/CollectBtn")!;
        _collectLight = Node.Find("Center/fight_reward_vfx/fight_reward_unlocked")!;
        _light = Node.Find("Center/RewardVFX")!;
        _closedChest = Node.Find("Center/close_chest")!;
        _openChest = Node.Find("Center/open_chest")!;
        _text = Node.Find<Label>("Center/RewardText");
        _advice = Node.Find<Label>("Center/AdviceText");
        _counters = new(m_TopRight);
        Node.Find("Left/open_chest_static")!.On = false;
    }

    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        Node.On = true;
        _counters.SetPoints(Purse.m_DigiPoints, Purse.m_GoldPoints);
        _collect.On = _collectLight.On = _light.On = _closedChest.On = false;
        _openChest.Rewind();
        _card.Clear();
        _reward = Rewards.GetCurrentRewardData();
        bool isInChest = _reward?.m_eRewardCatagery is eFightRewardCatagery.LadderReward or eFightRewardCatagery.TierReward;
        Node.Find<Label>("TopLeft/title").Term = isInChest ? "ui_title_FightRewardScreen" : "congratulations_text";
        if (isInChest)
            Run(OpenChest(_reward!.m_eRewardCatagery == eFightRewardCatagery.LadderReward ? "_Silver" : ""));
        else
            ShowReward();
        if (MenuLesson.FirstReward.IsNow)
            Course.Now.Show();
    }

    public override void BackButtonPressed() { }

    /// <summary>Escape collects the reward, too: there is no way back from it.</summary>
    public override void DeviceBackKeyPressed() => CollectBtnPress();

    [Press("CollectBtn")]
    public void CollectBtnPress()
    {
        if (!CanCollect)
            return;

        PlayTap();
        _collect.Get<HitBox>()!.Enabled = false;
        _light.On = _collectLight.On = false;
        StructFightReward? collected = _reward;
        if (collected != null)
            using (Prefs.Together())        // paid and marked as paid at once
                Rewards.ProcessReward(collected);
        Rewards.UpdateRewardList();
        _reward = Rewards.GetCurrentRewardData();
        if (collected != null)
            RegisterRGA(collected);
        if (Globals.IsFTUEActive)
            Course.Now.EndChapter();
        Run(Collect(collected));
    }

    IEnumerable<Wait> OpenChest(string metal)
    {
        _closedChest.Get<Sprite>()!.Name = "Bonus_Chests" + metal;
        _openChest.Find<Sprite>("chest").Name = "Bonus_Chests_Open" + metal;
        _closedChest.On = true;
        yield return Wait.Seconds(ClosedSeconds);
        _closedChest.On = false;
        _openChest.On = true;
        yield return Wait.Seconds(OpenSeconds);
        _collectLight.On = true;
        yield return Wait.Seconds(BeforeCard);
        _openChest.Replay();
        ShowReward();
    }

    void ShowReward()
    {
        _card.Clear();
        if (_reward == null)
        {
            Log.Debug("======= m_CurrentRewardStruct is null");
            LeaveSoon();
            return;
        }

        _text.Text = Present(_reward);
        _advice.Text = Advice(_reward);
        _card.Position = _cardPlace;
        _card.Get<TweenScale>()!.Reset();
        _card.Children.LastOrDefault()?.ComeOut(CardSeconds);
        _light.On = _collectLight.On = true;
        _collect.Settle();
        _collect.Get<HitBox>()!.Enabled = true;
        PlayTap();
    }

    /// <summary>The button shrinks away, the card flies to its counter, and the next one comes.</summary>
    IEnumerable<Wait> Collect(StructFightReward? reward)
    {
        _collect.Replay();
        if (reward != null && reward.m_eRewardType != eRewardTypes.None)
        {
            Tween flight = _counters.Collect(_card, _card.World, reward.m_eRewardType, reward.m_iQuantity);
            while (flight.Enabled)
                yield return Wait.Step;

            _text.Text = _advice.Text = "";
        }
        yield return Wait.Seconds(BeforeNext);
        _collect.On = false;
        if (_reward != null)
            ShowReward();
        else
            GotoNextScreen();
    }

    void LeaveSoon() => After(BeforeNext, GotoNextScreen);

    void GotoNextScreen()
    {
        if (m_MainMenuController.CheckAchievement())
            m_MainMenuController.PushScreen(MenuScreenNames.ACHIEVEMENT_UNLOCK_SCREEN, updateList: false);
        else if (Globals.IsFTUEActive)
            Course.Now.Show();
        else
            GoOn(m_MainMenuController);
    }

    static void GoOn(MainMenuContoller menu)
    {
        switch (Rewards.m_eCurrentRewardType, Globals.m_eFightEndStatus)
        {
            case (eFightRewardCatagery.TierReward, eFightEndStatus.TIER_COMPLETED):
                menu.PushScreen(MenuScreenNames.TIER_SELECTION_SCREEN, updateList: false);
                break;
            case (eFightRewardCatagery.LadderReward, eFightEndStatus.TIER_COMPLETED):
                menu.ShowLadderAnimation();
                break;
            case (eFightRewardCatagery.LadderReward, eFightEndStatus.LADDER_COMPLETED):
                menu.PushScreen(MenuScreenNames.LADDER_SELECTION_SCREEN, updateList: false);
                break;
            case (eFightRewardCatagery.FightReward, eFightEndStatus.FIGHT_COMPLETED):
                Globals.MenuScreenToShow = MenuScreenNames.PREFIGHT_SCREEN;
                menu.PushScreen(MenuScreenNames.PREFIGHT_SCREEN, updateList: false);
                break;
            case (eFightRewardCatagery.FightReward, eFightEndStatus.LADDER_COMPLETED or eFightEndStatus.TIER_COMPLETED):
                menu.Screen<PreFightScreen>().ShowScreenAnimation();
                break;
            default:            // nothing leads on from here
                menu.PushScreen(MenuScreenNames.LANDING_SCREEN);
                break;
        }
    }
}
