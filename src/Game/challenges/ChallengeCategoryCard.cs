using System.Numerics;

namespace Clankdown.Game;

/// <summary>The card of a category of challenges: a picture on the front, a description on the back.</summary>
public sealed class ChallengeCategoryCard : Component
{
    const float FoldSeconds = 1 / 16f;

    Node _front = null!, _back = null!;
    Action _chosen = null!;

    public bool ShowsBack { get; private set; }

    public void Fill(CCategory category, Action chosen)
    {
        _front = Node["category_front_bg"];
        _back = Node["category_back_bg"];
        _chosen = chosen;
        _front.Own<Sprite>().Name = category.m_sKey.ToLowerInvariant();
        _front["timer_bg"].On = category.HasTimedChallenge;
        _front.Find<Label>("challengeCnt").Text = $"{category.TotalChallengesCompleted()}/{category.GetVisibleChallengesTotalCount()}";
        _front.Find<Label>("categoryName").Text = category.GetCategoryNameText();
        _back.Find<Label>("desc_header").Term = "cat_description_header";
        _back.Find<Label>("desc_text").Text = category.GetCategoryDescriptionText();
        Node["lock"].On = !category.CheckUnlockLockCondition();
    }

    [Press("category_front_bg")]
    [Press("category_back_bg")]
    void Choose() => _chosen();

    [Press("info")]
    void ShowCategoryInfo()
    {
        ShowsBack = true;
        Flip(_front, _back, eSoundName.X5_sfx_power_card_unflip_button);
    }

    [Press("cross")]
    public void CloseCategoryInfo()
    {
        ShowsBack = false;
        Flip(_back, _front, eSoundName.X5_sfx_power_card_flip_button);
    }

    static void Flip(Node folded, Node unfolded, eSoundName sound)
    {
        MenuSounds.Play(sound);
        Turn(folded, 0, 0);
        Turn(unfolded, 1, FoldSeconds);
    }

    static void Turn(Node face, float width, float delay)
    {
        TweenScale tween = face.GetOrAdd<TweenScale>();
        tween.From = face.Scale;
        tween.To = new Vector3(width, 1, 1);
        tween.Duration = FoldSeconds;
        tween.Delay = delay;
        tween.Replay();
    }
}
