namespace Clankdown.Game;

/// <summary>The scene after a foreman was beaten: its light goes out, then that of the works comes on. After the last of them everybody has a word.</summary>
public sealed partial class TierUnlockScreen : BaseScreen, IScreen
{
    Film? _film;
    double _lit;        // when the light came back

    public override void ShowScreen(object? obj, int index, int subIndex)
    {
        int tier = Math.Max(0, PlayerGameData.Instance.m_MaxTierCompleted);
        PlanEnding();
        Speak(CareerPlace.IsCityLit ? "ending_title" : "tier_unlocked_text", $"tier_complete_{(eTiers)tier}", $"ai_portrait_{tier}", $"boss_name_Tier{tier + 1}");
        ShowWayOn(false);
        ShowBox(true);
        Node.On = true;
        _film = Encounter.Part(tier, LightUp);
        _film.Hide(m_MainMenuController.obj_UserDataScreen.Node);
    }

    public override void HideScreen()
    {
        _film?.End();
        base.HideScreen();
    }

    /// <summary>Continues, too: there is no way back from a victory. But a player who skips the scene wants to see how it ends.</summary>
    public override void BackButtonPressed()
    {
        if (m_BottomRight.On && Clock.Real.Since(_lit) > Input.SecondsToSee)
            NextScreen();
    }

    public void ShowTauntMsg(string title, string message)
    {
        Node.Find<Label>("Center/tauntBg/taunt_title").Text = title;
        Node.Find<Label>("Center/tauntBg/taunt_msg").Text = message;
    }

    /// <summary>The light of the works is on again, and the next step is unlocked.</summary>
    void LightUp()
    {
        ShowWayOn(true);
        Node["Center/lights"].On = true;
        Globals.PlayMenuSound(eSoundName.X5_sfx_tier_unlocked);
        Sounds.Play(RingSounds.Crowd, "crowd_roar");
    }

    /// <summary>Title and button are shown with the last shot of a scene.</summary>
    void ShowWayOn(bool isShown)
    {
        Node["Center/tauntBg/taunt_title"].On = m_BottomRight.On = isShown;
        Node["Center/lights"].On = false;
        _lit = Clock.Real.Now;
    }

    /// <param name="speaker">The key of its name.</param>
    void Speak(string title, string words, string portrait, string speaker)
    {
        Node.Find<Sprite>("Center/sentient_ai").Name = portrait;
        Node.Find<Label>("Center/tauntBg/speaker/name").Term = speaker;
        ShowTauntMsg(Texts.Of(title), Texts.Of(words));
    }

    /// <summary>Goes on to the next speaker, then to the rewards of the works; if those are paid already, back to all works.</summary>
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
