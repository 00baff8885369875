namespace Clankdown.Tools;

/// <summary>A row of styles.csv: the frame data of one state. There are 30 frames per second.</summary>
public sealed class Move
{
    readonly Row _row;

    public readonly eCharacterState State, Next, Reaction;
    public readonly int Length, Hit, Ready, Lock, Advantage, BlockAdvantage;
    public readonly float Distance, Push;

    /// <summary>The speed of its clip.</summary>
    public readonly float Speed;

    public Move(Row row)
    {
        _row = row;
        row.Enum("state", out State);
        row.Enum("next", out Next);
        row.Enum("reaction", out Reaction);
        row.Int("clip_frames", out Length);
        row.Int("hit_frame", out Hit);
        row.Int("ready_frame", out Ready);
        row.Int("lock_frames", out Lock);
        row.Int("reaction_adv", out Advantage);
        row.Int("block_adv", out BlockAdvantage);
        row.Float("hit_dist", out Distance);
        row.Float("push_back", out Push);
        row.Float("speed", out Speed, 1);
    }

    public string Style => _row["style"];

    /// <summary>Reports a mistake in this row.</summary>
    public void Wrong(string field, string what) => _row.Wrong(field, _row[field], what);
}
