namespace Clankdown.Game;

/// <summary>What the display of a fight does differently in the two fights of the tutorial. What is different in the ring itself, the <see cref="LessonTerms"/> say.</summary>
public static class RingRules
{
    extension(ChosenFight fight)
    {
        /// <summary>Whether it is the very first fight, in which one lesson follows another.</summary>
        public bool IsFirstLesson => fight is LessonFight { IsFirst: true };

        /// <summary>Whether blows are commented on, and a rival that can be hit is marked. In the first fight, only the lessons have words.</summary>
        public bool HasComments => !fight.IsFirstLesson;

        /// <summary>Whether the tasks of the works are mentioned. New players do not know them yet.</summary>
        public bool MentionsTasks => !fight.IsFirstLesson;

        /// <summary>Whether the display says what to do in a special's quick-time event.</summary>
        public bool ExplainsSpecials => fight is LessonFight;

        /// <summary>Whether the pause menu lets the player leave.</summary>
        public bool CanBeLeft => fight is not LessonFight;
    }
}
