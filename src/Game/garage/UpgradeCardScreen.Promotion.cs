using System.Numerics;

namespace Clankdown.Game;

/// <content>Promotion: a spare card of the robot pays for its next rank.</content>
public sealed partial class UpgradeCardScreen
{
    const float BetweenValues = 0.5f, TakeOver = 0.3f, Pause = 0.4f, PauseAtTheTop = 1;
    const float UntilMoved = 0.7f;      // the layout lets the new values move to where the old ones are

    static readonly string[] Markers = ["anim_rank", "anim_damage", "anim_health"];

    Routine? _promotion;

    Node Overlay => Node["Center/rank_up_anim/anim"];
    Node TouchBlock => Node["rank_up_trans_bg"];
    RankColumn OverlayNow => field ??= new(Overlay["grid_param_value"]);
    RankColumn OverlayNext => field ??= new(Overlay["grid_upgrade_value"]);

    [Press("promote_button")]
    void PromotePressed()
    {
        if (IsAtTheTop)
            return;

        if (Robot.ExtraCards == 0)
            InAppPurchase.OfferPromotion(Robot);
        else
            Promote();
    }

    void Promote()
    {
        TakeOldValues();
        Robot.Promote();
        ShowCard(isNew: true);
        _promotion = Run(ShowPromotion());
    }


    // The animation of a promotion: the new values light up one after the other and replace the old ones. The promotion is saved before it begins.

    void TakeOldValues()
    {
        OverlayNow.Take(Now);
        OverlayNext.Take(Next);
    }

    IEnumerable<Wait> ShowPromotion()
    {
        foreach (Node grid in (ReadOnlySpan<Node>)[Arrows, Next.Node, Titles, Now.Node])
            grid.On = false;
        robot_card_handler?.SetPromoteValue((int)Robot.RobotRank - 1);
        Overlay.On = TouchBlock.On = true;
        ShowMarkers(false);
        foreach (Label value in OverlayNext.Values)
            value.Node.Scale = Vector3.One;
        OverlayNext.Node.Replay();
        foreach (Label _ in OverlayNext.Values)
        {
            yield return Wait.Seconds(BetweenValues);
            MenuSounds.Play(eSoundName.X5_sfx_reward_popup);
        }
        yield return Wait.Seconds(UntilMoved);

        MenuSounds.Play(eSoundName.X5_sfx_level_text_up);
        robot_card_handler?.PlayRankUpAnim();
        OverlayNow.Take(Now);
        ShowMarkers(true);
        yield return Wait.Seconds(TakeOver);

        foreach (Label value in OverlayNext.Values)
            value.Node.Scale = Vector3.Zero;
        yield return Wait.Seconds(IsAtTheTop ? PauseAtTheTop : Pause);

        HideRankUp();
        ShowRanks();
    }

    /// <summary>Ends the animation. Leaving the screen early loses nothing, as the promotion is already saved.</summary>
    void HideRankUp()
    {
        _promotion?.Stop();
        Overlay.On = TouchBlock.On = false;
    }

    void ShowMarkers(bool isShown)
    {
        foreach (string marker in Markers)
            OverlayNow.Node.Search(marker)?.On = isShown;
    }
}
