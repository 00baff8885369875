using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class OlderChallengeTests : PlayerTest
{
    [Fact]
    public void The_selected_challenge_is_still_found_by_its_place_on_the_page()
    {
        Categories it = Categories.Instance;
        it.m_VisibleCategories.ForEach(category => category.UpdateVisibleGroups());
        Assert.Same(it.m_categories[0].challenges[0].m_fights[0], it.GetChallengeCurrentFightData());

        (it.m_iCurrentSelectedCategory, it.m_iCurrentSelectedGroup, it.m_iCurrentSelectedChallenge, it.m_iCurrentSelectedFight) = (1, 1, 2, 1);
        Assert.Same(it.m_VisibleCategories[1].m_VisibleGroup[1][2].m_fights[1], Categories.Instance.Selected);
        Assert.Equal((1, 1, 2, 1), (it.m_iCurrentSelectedCategory, it.m_iCurrentSelectedGroup, it.m_iCurrentSelectedChallenge, it.m_iCurrentSelectedFight));
    }
}
