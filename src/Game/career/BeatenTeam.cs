namespace Clankdown.Game;

/// <summary>The grid in which a beaten team is crossed out, one robot after the other, before it falls out of the page.</summary>
public sealed class BeatenTeam : Component
{
    const float CrossSoundDelay = 0.3f;

    /// <param name="fight">The one in which the team was beaten: the cards show how strong it was there.</param>
    public IEnumerable<Wait> CrossOut(ChosenFight fight)
    {
        List<RivalRobotCardInfo> team = fight.Rivals;
        Node[] slots = [.. Node.Children];
        Node.Settle();
        foreach ((int place, Node slot) in slots.Index())
        {
            slot["cross"].On = false;
            slot.Search("card")?.Destroy();
            slot.On = place < team.Count;
            if (slot.On)
                CardMaker.RivalCard(team[place], new Node("card", slot), isHidden: false).ShowStrength(fight.StrengthOf(team[place]));
        }
        Node.Own<Grid>().Reposition();

        foreach (Node slot in slots.Take(team.Count))
        {
            After(CrossSoundDelay, () => MenuSounds.Play(eSoundName.X5_sfx_defeated));
            yield return slot["cross"].Replay();
        }
        yield return Node.Replay();
        Node.On = false;
    }
}
