namespace Clankdown.Game;

/// <summary>The card of a category of challenges: a picture on the front, a description on the back.</summary>
public sealed class ChallengeCategoryCard : Component
{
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
        CardTurn.Play([_front], [_back], eSoundName.X5_sfx_power_card_unflip_button);
    }

    [Press("cross")]
    public void CloseCategoryInfo()
    {
        ShowsBack = false;
        CardTurn.Play([_back], [_front], eSoundName.X5_sfx_power_card_flip_button);
    }
}
