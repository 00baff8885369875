/*
 * Plays the promotion as a chain: PlayRankUpAnim shows the animated badge in place of the plain
 * number, the end of the icon's scale tween calls OnRankUpAnimFinished, and that restores the
 * number and starts the effect with its sounds. FindRankUp must run before this, and LoadRankUpVFX
 * before the effect is due.
 */
namespace Clankdown.Game;

/// <content>The animation of a promotion: the badge drops into place with its new number.</content>
public sealed partial class BigRobotCardHandler
{
    const float BlastDelay = 1.2f;

    /// <summary>Not every template has this group.</summary>
    public Node? rank_up_animation;

    public Sprite? rank_up_icon_anim;
    public Label? rank_up_value_anim;
    public Node? rankup_vfx_holder;

    public void LoadRankUpVFX()
    {
        if (rankup_vfx_holder != null && m_PlayerRobotCardInfo != null)
            Load($"Prefabs/rankup_vfx_{m_PlayerRobotCardInfo.RobotCardType}", rankup_vfx_holder);
    }

    public void PlayRankUpVFX()
    {
        Appear(rankup_vfx_holder);
        MenuSounds.Play(eSoundName.X5_sfx_card_active);
        After(BlastDelay, PlayBlast);
    }

    public void PlayBlast() => MenuSounds.Play(eSoundName.X5_sfx_collect_button);

    public void PlayRankUpAnim()
    {
        // Without the group nothing is hidden, so the plain number stays visible.
        if (rank_up_animation == null)
            return;

        rank_up_animation.On = true;
        Entrances.Play(rank_up_animation);
        promotion_value?.Node.On = false;
        rank_up_icon_anim?.Name = promotion_icon?.Name ?? "";
        // Without an owned robot the cast gives null and the text is empty; OnRankUpAnimFinished
        // passes 0 instead.
        rank_up_value_anim?.Text = $"{(int?)m_PlayerRobotCardInfo?.RobotRank}";
    }

    public void OnRankUpAnimFinished()
    {
        if (rank_up_animation == null)
            return;

        rank_up_animation.On = false;
        promotion_value?.Node.On = true;
        SetPromoteValue((int?)m_PlayerRobotCardInfo?.RobotRank ?? 0);
        PlayRankUpVFX();
    }

    void FindRankUp()
    {
        // The search starts at the promotion icon, so that field must be set already; if it is
        // null, the group and both of its parts stay null.
        rank_up_animation = promotion_icon?.Node.Search("rank_up_animation");
        rank_up_icon_anim = rank_up_animation.Part<Sprite>("rank_up_icon_anim");
        rank_up_value_anim = rank_up_animation.Part<Label>("rank_up_value_anim");
        rank_up_icon_anim?.Node.Get<TweenScale>()?.Finished += OnRankUpAnimFinished;
        rankup_vfx_holder = Node.Search("rankup_vfx_holder");
        rank_up_animation?.On = false;
        rankup_vfx_holder?.On = false;
    }
}
