namespace Clankdown.Game;

/// <summary>Says that a works has no tasks for the player: all are done, or the works is still locked.</summary>
sealed class WorksMessage(Node menu, Action<int> worksPressed, Action moved) : SlidingPanel(menu["SectionCompletedPanel"], worksPressed, moved)
{
    bool _isLocked;

    /// <param name="isNews">Whether the player has just done the last task.</param>
    public void Show(QuestSection works, bool isNews = false)
    {
        _isLocked = works.Section > Career.Reached.Works;
        Node.Find<Label>("congrats_txt").Text = _isLocked
            ? $"{Texts.Of("tier_locked_text")}\n\n{Texts.Of($"locked_Tier{works.Section + 1}")}"
            : Texts.Say($"tier_quest_completed_text|{works.Section + 1}");
        WriteHeading(works, isNews ? Texts.Of("quest_text") : ListsInGold);
        Choose(works);
        SlideIn();
    }

    protected override void OnMoved(bool isIn)
    {
        MenuSounds.Play(eSoundName.X5_sfx_quest_transition);
        if (isIn)
            MenuSounds.Play(eSoundName.X5_sfx_quest_complete);
        Node["congratulation_vfx_loop"].On = isIn && !_isLocked;
        foreach (TweenHeight part in Node.All<TweenHeight>(off: true))
        {
            part.Reset();
            if (isIn)
                part.PlayForward();         // up to the height of the list
        }
    }
}
