namespace Clankdown.Compatibility;

public static partial class ReedemRewardAPI
{
    /// <summary>What is known of a code, kept from one launch to the next.</summary>
    public sealed class ReedemRewardData
    {
        const string Start = "qn_", Part = "_RedeemReward_";

        /// <summary>Counts as a mistake until an answer says otherwise.</summary>
        public ReedemRewardData(string id)
        {
            Id = id;
            QNPlayerPref.SetString(Start + id, id);
            ErrorCode = ErrorCode;          // what it said last, with its words
        }

        public string Id { get; }
        public string? DeveloperData { get => QNPlayerPref.GetString(Key("DeveloperData"), null); set => QNPlayerPref.SetString(Key("DeveloperData"), value); }
        public bool IsError { get => QNPlayerPref.GetBool(Key("IsError")); private set => QNPlayerPref.SetBool(Key("IsError"), value); }

        /// <summary>Set once the gift has been handed out.</summary>
        public bool IsCollected { get => QNPlayerPref.GetBool(Key("IsCollected")); set => QNPlayerPref.SetBool(Key("IsCollected"), value); }

        public bool DidSendAckToServer { get => QNPlayerPref.GetBool(Key("DidSendAckToServer")); set => QNPlayerPref.SetBool(Key("DidSendAckToServer"), value); }
        public string ErrorDesc { get; private set; } = "";

        public Error ErrorCode
        {
            get => (Error)QNPlayerPref.GetInt($"{Start}{Id}_ErrorCode");
            private set
            {
                QNPlayerPref.SetInt($"{Start}{Id}_ErrorCode", (int)value);
                IsError = true;
                if (ErrorDesc == "")
                    ErrorDesc = Util.GetDescription(value) ?? "";
            }
        }

        /// <summary>Whether the reward was collected before, here or elsewhere: then nobody has to be asked.</summary>
        public bool IsValidRewardExistInLocalStorage()
        {
            if (IsCollected)
                ErrorCode = Error.E003;
            return ErrorCode == Error.E003;
        }

        public Dictionary<string, object?> ToDictonary() => new()
        {
            ["Id"] = Id,
            ["DeveloperData"] = DeveloperData,
            ["IsCollected"] = IsCollected,
            ["IsError"] = IsError,
            ["ErrorCode"] = $"{ErrorCode}",
            ["ErrorDesc"] = ErrorDesc,
            ["DidSendAckToServer"] = DidSendAckToServer,
        };

        public override string ToString() => QNJsonHelper.Serialize(ToDictonary())!;

        internal void Take(Reply? reply)
        {
            if (reply == null)
                ErrorCode = Error.E000;
            else if (reply.IsOk)
                (IsError, DeveloperData) = (false, reply.developerData ?? "");
            else if (reply.IsError)
            {
                ErrorDesc = reply.message ?? "";
                if (!string.IsNullOrEmpty(reply.code))
                    ErrorCode = Enum.TryParse(reply.code, out Error code) && Enum.IsDefined(code) ? code : Error.E000;
            }
        }

        string Key(string what) => Start + Id + Part + what;
    }
}
