namespace Clankdown.Game;

/// <summary>
/// The way from the menu into a fight: the choice of buffs, then the ring. The player can still come back from the buffs, and only pays when the
/// fight begins. It stands beside the menu's navigator.
/// </summary>
public sealed class WayToFight : Component
{
    const string Silence = "DUMMY_MUSIC";
    const float SecondsToBuffs = 0.5f;          // meanwhile the batteries show what the fight costs

    Routine? _wayToBuffs;

    MainMenuContoller Menu => Node.Own<MainMenuContoller>();

    /// <summary>Called by the fight buttons. Skips the choice of buffs if the player has none and cannot buy any.</summary>
    public void ChooseBuffs(ChosenFight fight)
    {
        if (_wayToBuffs is not { Done: false })         // otherwise this is a second press
            _wayToBuffs = Run(AskForBuffs(fight));
    }

    /// <param name="buffs">One for each robot of the team.</param>
    public void Begin(ChosenFight fight, eBuffs[] buffs)
    {
        fight.TakeBuffs(buffs);
        Begin(fight);
    }

    public void Begin(ChosenFight fight)
    {
        if (MainMenuContoller.Instance == null)
            return;                         // already leaving: a click and a key in the same step must not pay twice

        Entry.Begin(fight);
        if (fight is CareerFight)
            MenuSounds.Play(eSoundName.X5_sfx_fight_button);
        Menu.Leave();
        Sounds.Music.Stop();
        Sounds.Music.Play(Silence, start: false);
        SceneChange.ToFight(fight);
    }

    IEnumerable<Wait> AskForBuffs(ChosenFight fight)
    {
        yield return Wait.Seconds(SecondsToBuffs);
        if (BuffCards.All.Any(IsInReach) || !EqualChances.CanPay(fight))
            EditBuffScreen.Open(fight);
        else
            Begin(fight, [.. Enumerable.Repeat(eBuffs.NONE, Garage.TeamSize)]);

        static bool IsInReach(eBuffs buff)
        {
            if (PlayerGameData.Instance.GetBuffCardQuantity(buff) > 0)
                return true;

            ShopData.ShopItemData? item = ShopData.Instance.GetItemDataFromItemName($"{buff}");
            return item != null && Price.OfBuff(item).IsWithin(Wallet.Instance);
        }
    }
}
