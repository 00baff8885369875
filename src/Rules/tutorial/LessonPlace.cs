namespace Clankdown.Rules;

/// <summary>Older versions had a chapter and a number for each <see cref="Lesson"/>. The saved game still has the chapter.</summary>
public static class LessonPlace
{
    const int ChapterSize = 100;

    extension(Lesson lesson)
    {
        public FTUE_CHECKPOINT Chapter => (FTUE_CHECKPOINT)((int)lesson / ChapterSize);
        public FTUE_CHECKPOINT_STATES State => (FTUE_CHECKPOINT_STATES)((int)lesson % ChapterSize);
    }

    /// <summary>The lesson with this number in a chapter, or its first one.</summary>
    public static Lesson At(FTUE_CHECKPOINT chapter, FTUE_CHECKPOINT_STATES state = default) => (Lesson)((int)chapter * ChapterSize + (int)state);
}
