/*
 * Fills a two-sided card from a category and turns it over on request. Fill must run before the
 * first press, because it supplies the action that a press on either side runs. ShowsBack records
 * which side is up, so that the screen can find a turned card and close it.
 */
namespace Clankdown.Game;

/// <summary>The card of a category of challenges: a picture on the front, a description on the back.</summary>
public sealed class ChallengeCategoryCard : Component
{
    Action _chosen = null!;

    Node Front => Node["category_front_bg"];
    Node Back => Node["category_back_bg"];

    public bool ShowsBack { get; private set; }

    public void Fill(CCategory category, Action chosen)
    {
        _chosen = chosen;
        Front.Own<Sprite>().Name = category.m_sKey.ToLowerInvariant();
        Front.Find<Label>("challengeCnt").Text = $"{category.TotalChallengesCompleted()}/{category.challenges.Count}";
        Front.Find<Label>("categoryName").Text = category.GetCategoryNameText();
        Back.Find<Label>("desc_header").Term = "cat_description_header";
        Back.Find<Label>("desc_text").Text = category.GetCategoryDescriptionText();
        // The lock is only shown here: pressing a locked card still runs the action, which has to
        // check the condition itself.
        Node["lock"].On = !category.CheckUnlockLockCondition();
    }

    [Press("category_front_bg")]
    [Press("category_back_bg")] void Choose() => _chosen();

    [Press("info")]
    void ShowCategoryInfo()
    {
        ShowsBack = true;
        CardTurn.Play([Front], [Back], eSoundName.X5_sfx_power_card_unflip_button);
    }

    [Press("cross")]
    public void CloseCategoryInfo()
    {
        ShowsBack = false;
        CardTurn.Play([Back], [Front], eSoundName.X5_sfx_power_card_flip_button);
    }
}
