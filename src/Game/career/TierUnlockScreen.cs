namespace Clankdown.Game;

/// <summary>A foreman is beaten and the works is lit: the foreman says so. After the last of them everybody has a word.</summary>
public sealed partial class TierUnlockScreen : BaseScreen, IScreen
{
    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        int tier = Math.Max(0, PlayerGameData.Instance.m_MaxTierCompleted);
        PlanEnding();
        Speak(CareerPlace.IsCityLit ? "ending_title" : "tier_unlocked_text", $"tier_complete_{(eTiers)tier}", $"ai_portrait_{tier}");
        Node.On = true;
        Globals.PlayMenuSound(eSoundName.X5_sfx_tier_unlocked);
        LightUp(tier);
    }

    public override void HideScreen()
    {
        Cancel(Flare);
        base.HideScreen();
    }

    /// <summary>Leads on, too: there is no way back from a victory.</summary>
    public override void BackButtonPressed() => NextScreen();

    public void ShowTauntMsg(string title, string message)
    {
        Node.Find<Label>("Center/tauntBg/taunt_title").Text = title;
        Node.Find<Label>("Center/tauntBg/taunt_msg").Text = message;
    }

    /// <summary>The lights of the works come on from the left; the newest, as the last, flares up.</summary>
    void LightUp(int tier)
    {
        Node light = Node.All<CityLights>().First().Node.Children[tier], flare = Node["NewLight"];
        (flare.On, flare.Position) = (false, light.Position);
        After(light.Own<TweenAlpha>().Delay, Flare);
    }

    void Flare()
    {
        Node["NewLight"].On = true;
        Globals.PlayMenuSound(eSoundName.X5_sfx_result_slam);
    }

    void Speak(string title, string words, string portrait)
    {
        Node.Find<Sprite>("Center/sentient_ai").Name = portrait;
        ShowTauntMsg(Texts.Of(title), Texts.Of(words));
    }

    /// <summary>Leads to the next speaker, then to the rewards of the works; when those are paid already, back to all works.</summary>
    [Press("button_back")]
    void NextScreen()
    {
        PlayTap();
        if (_ending.TryDequeue(out Action? next))
            next();
        else if (FightRewardSystem.Instance.isThereAnyRewardForThisCatagery(eFightRewardCatagery.TierReward))
            m_MainMenuController.ShowRewards(eFightRewardCatagery.TierReward);
        else
            m_MainMenuController.PushScreen(MenuScreenNames.TIER_SELECTION_SCREEN, updateList: false);
    }
}
