namespace Clankdown.Game;

/// <summary>The way from the menu into a fight. The player pays when it begins. It stands beside the menu's navigator.</summary>
public sealed class WayToFight : Component
{
    const float SecondsToSeeCost = 0.5f;        // on the batteries

    Routine? _way;

    MainMenuContoller Menu => Node.Own<MainMenuContoller>();

    /// <summary>Called by the fight buttons. It leads to the buffs only once, when the player has the first one. Later, a button before the fight does.</summary>
    public void Go(ChosenFight fight)
    {
        if (_way is not { Done: false })        // otherwise this is a second press
            _way = Run(ShowCost(fight));
    }

    public void Begin(ChosenFight fight)
    {
        if (MainMenuContoller.Instance == null)
            return;                         // already leaving: a click and a key in the same step must not pay twice

        Fights.Enter(fight);
        if (fight is CareerFight)
            MenuSounds.Play(eSoundName.X5_sfx_fight_button);
        Menu.Leave();
        Sounds.Music.Play(Music.Silence);
        SceneChange.ToFight(fight);
    }

    IEnumerable<Wait> ShowCost(ChosenFight fight)
    {
        yield return Wait.Seconds(SecondsToSeeCost);
        if (EditBuffScreen.IsNews)
            EditBuffScreen.Open(fight);
        else
            Begin(fight);
    }
}
