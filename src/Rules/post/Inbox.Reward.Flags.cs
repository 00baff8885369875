/*
 * Keeps a parcel's state in the preferences, under its number plus a suffix: parcel 2900 is
 * collected when 2900_isCollected holds yes. Most flags go in through Set and come out through
 * Has, while expiry is worked out from the clock and then recorded. Two parcels with the same
 * number would share their flags.
 */
namespace Clankdown.Rules;

public sealed partial class Inbox
{
    /// <content>The state of a parcel, stored by its number.</content>
    public sealed partial class Reward
    {
        public const string KEY_SUFFIX_IS_COLLECTED = "_isCollected", KEY_SUFFIX_IS_VISITED = "_isVisited";
        public const string KEY_SUFFIX_IS_EXPIRED = "_isExpired", KEY_SUFFIX_IS_NEW = "_isNew";

        internal const string KeySuffixIsDeleted = "_isDeleted", Yes = "yes", No = "no";

        /// <summary>Whether the parcel has expired. One of the game's own without an end never does.</summary>
        public bool IsExpired()
        {
            // With expiredTimeStamp at -1 a local parcel stops here; any other has a RemainingTime
            // below zero and counts as expired.
            if (isLocal && expiredTimeStamp < 0 || RemainingTime >= 0)
                return false;

            // Asking also writes: the first call after the end stores the flag, later ones find it
            // set.
            if (!IsRewardExpired($"{rewardId}"))
                QNPlayerPref.SetBool(rewardId + KEY_SUFFIX_IS_EXPIRED, true);
            return true;
        }

        /// <summary>
        /// Stored as a bool, not as yes or no, so Has is not the way to read it.
        /// </summary>
        public static bool IsRewardExpired(string rewardIdText) => QNPlayerPref.GetBool(rewardIdText + KEY_SUFFIX_IS_EXPIRED);

        public bool IsDeleted() => Has(KeySuffixIsDeleted, No);
        public bool IsRewardCollected() => Has(KEY_SUFFIX_IS_COLLECTED, No);

        /// <summary>Marks the parcel as collected: it will not come back.</summary>
        public void SetIsRewardCollected(bool value) => QNPlayerPref.Together(() =>
        {
            SetIsRewardVisited(value);
            Set(KEY_SUFFIX_IS_COLLECTED, value);
            DeleteReward();
        });

        public void SetIsRewardVisited(bool value)
        {
            Set(KEY_SUFFIX_IS_VISITED, value);
            // A visit clears the new mark, and taking the visit back sets it again.
            SetNewReward(!value);
        }

        public void SetNewReward(bool value) => Set(KEY_SUFFIX_IS_NEW, value);

        public void DeleteReward() => Set(KeySuffixIsDeleted, true);

        /// <summary>
        /// The second argument answers for a flag that was never stored; any text but yes gives
        /// false.
        /// </summary>
        internal bool Has(string flag, string usual) => QNPlayerPref.GetString(rewardId + flag, usual) == Yes;

        void Set(string flag, bool value) => QNPlayerPref.SetString(rewardId + flag, value ? Yes : No);
    }
}
