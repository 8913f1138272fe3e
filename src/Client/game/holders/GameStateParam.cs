using Zel.Network;

namespace Zel;

/// <summary>Makes holders.</summary>
public static class GameStateParam
{
    /// <param name="request">Makes the request that brings the value.</param>
    /// <param name="read">Takes the value from it once the reply is there.</param>
    /// <param name="adopt">Sees the held value and every one that is about to replace it.</param>
    public static GameStateParam<TData> Of<TMessage, TData>(
        Func<Message.Callback, Message.CallbackErrorDialog?, TMessage> request,
        Func<TMessage, TData?> read,
        Action<TData?, TData>? adopt = null)
        where TMessage : Message
        where TData : class =>
        new(typeof(TMessage), request, message => read((TMessage)message), adopt);
}

/// <summary>One piece of what the server knows of the club, kept here and fetched when it is needed.</summary>
public sealed class GameStateParam<TData>(
    Type typeGetMessage,
    Func<Message.Callback, Message.CallbackErrorDialog?, Message> request,
    Func<Message, TData?> read,
    Action<TData?, TData>? adopt)
    : GameStateParamManager, IGameStateParam
    where TData : class
{
    private TData? data;

    /// <summary>Takes the new value, null when it was cleared.</summary>
    public delegate void CallbackSetup(TData? data);

    /// <summary>Hears of every change.</summary>
    public event CallbackSetup? OnSetup;

    public Type TypeGetMessage => typeGetMessage;

    /// <summary>Null until it was fetched.</summary>
    public TData? Value
    {
        get => data;
        set => Change(value, data);
    }

    /// <summary>The value before the last change.</summary>
    public TData? PrevValue { get; private set; }

    /// <summary>The value was changed here and may differ from the server's: the next fetch asks again.</summary>
    public bool IsUpdate { get; set; }

    bool IGameStateParam.IsExecute { get; set; }

    public void UpdateData(TData? value) => Value = value;

    /// <summary>Begins with a value before which there was no other.</summary>
    public void InitialData(TData value) => Change(value, value);

    public override void ClearData() => Change(null, null);

    public void SetupData(Message message) => Value = read(message);

    public void ResetOnSetup() => OnSetup = null;

    public void GetServer(CallbackFinish? callback, bool force) => GetServer(null, callback, force);

    public override void GetServer(Message.CallbackErrorDialog? callbackErrorDialog, CallbackFinish? callback, bool force)
    {
        var batch = Current;
        batch.AddFinish(callback);
        if (!batch.AddExecute(this)) return;
        if (!force && Value != null && !IsUpdate) batch.FinishExecute(this);
        else request(message => batch.Take(this, message), callbackErrorDialog).Send();
    }

    private void Change(TData? next, TData? previous)
    {
        if (next is not null) adopt?.Invoke(data, next);
        (data, PrevValue, IsUpdate) = (next, previous, false);
        OnSetup?.Invoke(next);
    }
}
