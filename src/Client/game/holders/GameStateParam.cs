using Zel.Network;

namespace Zel;

/// <summary>One piece of what the server knows of the club, kept here and fetched when it is needed.</summary>
/// <param name="typeGetMessage">The request that brings the value.</param>
/// <param name="nameGetProperty">The request's property that holds it.</param>
/// <param name="adopt">Sees the held value and every one that is about to replace it.</param>
public sealed class GameStateParam<TData>(Type typeGetMessage, string nameGetProperty, Action<TData?, TData>? adopt = null)
    : GameStateParamManager, IGameStateParam
    where TData : class
{
    private TData? data;

    /// <summary>Takes the new value, null when it was cleared.</summary>
    public delegate void CallbackSetup(TData? data);

    /// <summary>Hears of every change.</summary>
    public event CallbackSetup? OnSetup;

    public Type TypeGetMessage => typeGetMessage;
    public string NameGetProperty => nameGetProperty;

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

    public void SetupData(Message message) =>
        Value = (TData?)(typeGetMessage.GetProperty(nameGetProperty)
            ?? throw new MissingMemberException(typeGetMessage.Name, nameGetProperty)).GetValue(message);

    public void ResetOnSetup() => OnSetup = null;

    public void GetServer(CallbackFinish? callback, bool force) => GetServer(null, callback, force);

    public override void GetServer(Message.CallbackErrorDialog? callbackErrorDialog, CallbackFinish? callback, bool force)
    {
        var batch = Current;
        batch.AddFinish(callback);
        if (!batch.AddExecute(this)) return;
        if (!force && Value != null && !IsUpdate) batch.FinishExecute(this);
        else MakeMessage(message => batch.Take(this, message), callbackErrorDialog).Send();
    }

    private void Change(TData? next, TData? previous)
    {
        if (next is not null) adopt?.Invoke(data, next);
        (data, PrevValue, IsUpdate) = (next, previous, false);
        OnSetup?.Invoke(next);
    }

    private Message MakeMessage(Message.Callback callback, Message.CallbackErrorDialog? callbackErrorDialog)
    {
        if (typeGetMessage.GetConstructor([typeof(Message.Callback), typeof(Message.CallbackErrorDialog)]) is { } both)
            return (Message)both.Invoke([callback, callbackErrorDialog]);
        if (callbackErrorDialog != null) throw NotFound("Message.Callback, Message.CallbackErrorDialog");
        var plain = typeGetMessage.GetConstructor([typeof(Message.Callback)]) ?? throw NotFound("Message.Callback");
        return (Message)plain.Invoke([callback]);
    }

    private MissingMethodException NotFound(string parameters) => new($"not found ctor( {parameters} ) type={typeGetMessage.Name}");
}
