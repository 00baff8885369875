namespace Clankdown.Game;

/// <summary>Two arrows around "Fight 2/3", to choose a fight of a challenge. The first fight that has not been won is the last to choose from.</summary>
static class FightChooser
{
    /// <param name="choose">Called when the player turns to another fight.</param>
    public static void Show(Node chooser, CFight fight, Action<CFight> choose)
    {
        CChallenge challenge = fight.Challenge;
        int last = (challenge.Open ?? challenge.m_fights[^1]).Number;
        Fill("Left", fight.Number - 1, isOpen: fight.Number > 0);
        Fill("Right", fight.Number + 1, isOpen: fight.Number < last);
        chooser.Find<Label>("fight_no").Text = $"{Texts.Of("fight_text")} {fight.Number + 1}/{challenge.NoOfFights()}";

        void Fill(string name, int number, bool isOpen)
        {
            Button arrow = chooser.Find<Button>(name);
            arrow.Enabled = isOpen;
            arrow.Pressed = _ => choose(challenge.m_fights[number]);
        }
    }
}
