namespace Clankdown.Tests;

public sealed class TierCardTests : MenuTest
{
    const int StepsToArrive = 180;
    const string All = "normal_text defeated_text locked_text hidden_text frame tier_progress quest_progress showreward";

    static AnimateCards_1 Cards => App.Current.Top.All<AnimateCards_1>(off: true).Single();

    /// <summary>What can be seen on the front of a card.</summary>
    static string Front(int tier) => string.Join(' ', All.Split(' ').Where(part => Cards.Node[$"Tier{tier}/front/{part}"].On));

    static void StandAt(int works, int lit, CareerPlace reached) => (Career.Playing, Saved.Game.LastWorksWon, Career.Reached) = (new(works, 0), lit, reached);

    [Theory]
    [InlineData(1, "defeated_text tier_progress quest_progress")]
    [InlineData(2, "frame tier_progress quest_progress")]              // played again
    [InlineData(3, "normal_text tier_progress showreward")]
    [InlineData(4, "locked_text showreward")]
    [InlineData(9, "hidden_text showreward")]
    public void A_card_shows_how_far_the_career_is(int tier, string shown)
    {
        StandAt(works: 1, lit: 1, reached: new(2, 2));

        Cards.EnalbleAllCard();

        Assert.Equal(shown, Front(tier));
        Assert.Equal(Texts.Percent(100 * Career.Reached.Ladder / (float)Career.Reached.WorksInfo.m_iNoOfLadders), Cards.Node.Find<Label>("Tier3/front/tier_progress/tier_progress_value").Text);
        Assert.Equal("100%", Cards.Node.Find<Label>("Tier1/front/tier_progress/tier_progress_value").Text);
    }

    [Theory]
    [InlineData(0, 1, 0)]
    [InlineData(0, -1, -1)]
    [InlineData(6, -1, -1)]
    public void A_works_counts_each_fight_and_is_whole_only_without_its_foreman(int tier, int ladder, int fight)
    {
        CareerPlace reached = Road.At(tier, ladder, fight);
        StandAt(works: 0, lit: tier - 1, reached);

        Cards.EnalbleAllCard();

        float won = reached.Ladder + reached.Fight / (float)reached.LadderInfo.m_iNoOfFights;
        Assert.Equal(Texts.Percent(100 * won / reached.WorksInfo.m_iNoOfLadders), Cards.Node.Find<Label>($"Tier{tier + 1}/front/tier_progress/tier_progress_value").Text);
    }

    [Fact]
    public void The_light_over_a_works_comes_back_when_it_is_won()
    {
        StandAt(works: 1, lit: 1, reached: new(2, 0));

        MainMenuContoller.Open<TierUnlockScreen>();
        Run(60);
        Key(Engine.Key.Space);

        Node lights = Menu.Node.All<CityLights>().Single().Node;
        Assert.Equal([true, true, false, false, false, false, false, false, false], lights.Children.Select(light => light.On));
    }

    [Fact]
    public void A_card_turns_over_and_back()
    {
        MainMenuContoller.Open<TierSelectScreen>();
        Run(StepsToArrive);
        Menu.Screen<TierTauntScreen>().CloseTaunt();
        Run(60);
        Node card = Cards.Node["Tier1"];

        card.Find<Button>("front/showreward").Pressed!(card["front/showreward"]);
        Run(20);
        Assert.Equal((0, 1), (card["front"].Scale.X, card["back"].Scale.X));

        card.Find<Button>("back/hidereward").Pressed!(card["back/hidereward"]);
        Run(20);
        Assert.Equal((1, 0), (card["front"].Scale.X, card["back"].Scale.X));
    }

    /// <summary>Once in a player's life, when the foreman has spoken.</summary>
    [Fact]
    public void The_guide_shows_the_way_to_the_parcels_once()
    {
        Node guide = Menu.Screen<TierSelectScreen>().Node["NPC_CharacterPanel"];
        MainMenuContoller.Open<TierSelectScreen>();
        Run(StepsToArrive);
        Assert.False(guide.Active);
        Menu.Screen<TierTauntScreen>().CloseTaunt();
        Run(60);
        Assert.True(guide.Active);
        Assert.Equal(0, Prefs.GetInt("InboxFTUEActive", 1));

        Press(guide["button_inbox"]);
        Assert.Equal(typeof(InboxRewardScreen), Page);
        Menu.PopScreen();
        Run(StepsToArrive);
        Assert.False(guide.Active);
    }
}
