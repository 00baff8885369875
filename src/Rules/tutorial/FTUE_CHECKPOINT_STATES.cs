namespace Clankdown.Rules;

/// <summary>Lessons of a chapter; the member names are node names. <see cref="RingLesson"/> says what each is about in the ring, MenuLesson.cs in the menu.</summary>
public enum FTUE_CHECKPOINT_STATES
{
    CHECKPOINT_STATES_1,
    CHECKPOINT_STATES_2,
    CHECKPOINT_STATES_2A,
    CHECKPOINT_STATES_3,
    CHECKPOINT_STATES_3A,
    CHECKPOINT_STATES_4,
    CHECKPOINT_STATES_4A,
    CHECKPOINT_STATES_5,
    CHECKPOINT_STATES_6,
    CHECKPOINT_STATES_6A,
    CHECKPOINT_STATES_7,
    CHECKPOINT_STATES_8,
    CHECKPOINT_STATES_9,
    CHECKPOINT_STATES_10,
    CHECKPOINT_STATES_11,
    CHECKPOINT_MAX,
}
