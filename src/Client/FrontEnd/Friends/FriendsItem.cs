using System.Diagnostics.CodeAnalysis;

namespace Zendria.Client.FrontEnd.Friends;

/// <summary>A friend, or somebody who wants to be one.</summary>
public sealed class FriendsItem : IComparable<FriendsItem>
{
    private Metagame.FriendsList.Friend? _friend;
    private Metagame.FriendsList.Request? _request;

    public FriendsItem(Metagame.FriendsList.Request request) => _request = request;

    public FriendsItem(Metagame.FriendsList.Friend friend) => _friend = friend;

    public enum Type
    {
        Friend = 0,
        Request = 1,
    }

    public Type ItemType => _request is null ? Type.Friend : Type.Request;

    [DisallowNull]
    public Metagame.FriendsList.Friend? Friend { get => _friend; set => (_friend, _request) = (value, null); }

    [DisallowNull]
    public Metagame.FriendsList.Request? Request { get => _request; set => (_friend, _request) = (null, value); }

    /// <summary>Whom the entry is about.</summary>
    public string UserID => _request?.Sender.UserID ?? _friend?.UserID ?? "";

    /// <summary>All entries of a user's list in their order.</summary>
    public static List<FriendsItem> ListAll(Metagame.FriendsList friends)
    {
        List<FriendsItem> items =
        [
            .. friends.IncomingFriendRequests.Select(static request => new FriendsItem(request)),
            .. friends.Select(static friend => new FriendsItem(friend)),
        ];
        items.Sort();
        return items;
    }

    /// <summary>Requests come first, the oldest before all. Friends who are online stand above the others.</summary>
    public int CompareTo(FriendsItem? other)
    {
        if (ItemType != other?.ItemType) return ItemType == Type.Request ? -1 : 1;
        if (_request is { } mine && other._request is { } theirs) return mine.timestamp.CompareTo(theirs.timestamp);
        if (_friend?.IsOnline != other._friend?.IsOnline) return _friend?.IsOnline == true ? -1 : 1;
        return string.Compare(_friend?.Username, other._friend?.Username, StringComparison.CurrentCulture);
    }
}
