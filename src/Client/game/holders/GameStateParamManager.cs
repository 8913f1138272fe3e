using Zel.Network;

namespace Zel;

/// <summary>
/// Holders that fetch at the same time form one batch: those that the same request fills share it, and whoever waits is called once,
/// when the last request has ended.
/// </summary>
public abstract class GameStateParamManager
{
    private static Batch batch = new();

    /// <summary>Hears whether every request of the batch succeeded.</summary>
    public delegate void CallbackFinish(bool isSuccessAll);

    /// <summary>Joins the batch, and asks the server if the value is missing or stale.</summary>
    /// <param name="callbackErrorDialog">Hears when the player closes the dialog of a connection error.</param>
    /// <param name="force">Asks in any case.</param>
    public abstract void GetServer(Message.CallbackErrorDialog? callbackErrorDialog, CallbackFinish? callback, bool force);

    public abstract void ClearData();

    /// <summary>Forgets who waits, and lets replies that are still on their way go by: they belong to a session that is over.</summary>
    public static void EndSession() => batch = new();

    protected static Batch Current => batch;

    protected sealed class Batch
    {
        private readonly List<IGameStateParam> executeList = [];
        private readonly List<CallbackFinish> callbackList = [];
        private bool isFail;

        public void AddFinish(CallbackFinish? callback)
        {
            if (callback != null && !callbackList.Contains(callback)) callbackList.Add(callback);
        }

        /// <summary>True when the holder has to send its request; false when one of its kind is in the batch already.</summary>
        public bool AddExecute(IGameStateParam item)
        {
            if (executeList.Contains(item)) return false;
            item.IsExecute = executeList.TrueForAll(other => other.TypeGetMessage != item.TypeGetMessage);
            executeList.Add(item);
            return item.IsExecute;
        }

        /// <summary>Hands a reply to all who can take their value from it. It goes by when its session is over.</summary>
        public bool Take(IGameStateParam sender, Message message)
        {
            if (this != batch) return true;
            if (message.IsSuccess) SetupDataAll(message);
            else isFail = true;
            FinishExecute(sender);
            return message.IsSuccess;
        }

        public void FinishExecute(IGameStateParam item)
        {
            item.IsExecute = false;
            if (executeList.Exists(other => other.IsExecute)) return;
            var (waiting, isSuccessAll) = (callbackList.ToArray(), !isFail);
            executeList.Clear();
            callbackList.Clear();
            isFail = false;
            foreach (var callback in waiting) callback(isSuccessAll);
        }

        private void SetupDataAll(Message message)
        {
            foreach (var item in executeList.ToArray())
                if (item.TypeGetMessage == message.GetType())
                    item.SetupData(message);
        }
    }
}
