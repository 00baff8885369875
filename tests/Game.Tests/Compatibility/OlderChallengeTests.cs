/*
 * Checks two older ways into the challenges: selecting a fight by four numbers, and the events
 * that ChallengesQNA writes to the analytics file. The four numbers and Categories.Selected have
 * to name the same fight.
 */
using Clankdown.Compatibility;

namespace Clankdown.Tests;

public sealed class OlderChallengeTests : PlayerTest
{
    [Fact]
    public void The_selected_challenge_is_still_found_by_its_place_on_the_page()
    {
        Categories it = Categories.Instance;
        // The numbers count visible groups only, so those lists have to be filled before any
        // number is used.
        it.m_VisibleCategories.ForEach(category => category.UpdateVisibleGroups());
        Assert.Same(it.m_categories[0].challenges[0].m_fights[0], it.GetChallengeCurrentFightData());

        (it.m_iCurrentSelectedCategory, it.m_iCurrentSelectedGroup, it.m_iCurrentSelectedChallenge, it.m_iCurrentSelectedFight) = (1, 1, 2, 1);
        // Setting the numbers changes Selected: second category, second group, third challenge,
        // second fight.
        Assert.Same(it.m_VisibleCategories[1].m_VisibleGroup[1][2].m_fights[1], Categories.Instance.Selected);
        Assert.Equal((1, 1, 2, 1), (it.m_iCurrentSelectedCategory, it.m_iCurrentSelectedGroup, it.m_iCurrentSelectedChallenge, it.m_iCurrentSelectedFight));
    }

    [Fact]
    public void Events_of_challenges_have_eleven_fields()
    {
        Saved.Wallet.DigiPoint = 7;
        CFight fight = Categories.Instance.Selected = Categories.Instance.m_categories[0].challenges[0].m_fights[0];
        string challenge = $"{fight.Challenge.Category.m_sKey}.{fight.Challenge.m_iGroup}.{fight.Challenge.m_skey}";
        string pays = fight.m_rewards[0].m_sRewardValue;
        Assert.Equal($"Challenges_Menu|{challenge};;;;;;;;;;;|||", Tell("Challenges_Menu_Ch"));
        // Each field ends with a semicolon, even an empty one, so there are eleven semicolons. The
        // 7 at the end is the wallet's balance set above.
        Assert.Equal($"Challegnes_reward|{challenge}.{fight.m_skey};Reward ID 0;WIN_FIGHT;DigiPoint;DigiPoint;{pays};;;;;Source;|3|{pays}|7", Tell("Challegnes_reward", "0"));

        string Tell(string name, string action = "")
        {
            ChallengesQNA.SendQNA(name, action);
            // Takes the newest line and drops its first column, which is not part of what is
            // checked.
            return string.Join('|', File.ReadLines(Path.Combine(Host.Folder, "zembratoli/analytics.txt")).Last().Split('\t')[1..]);
        }
    }
}
