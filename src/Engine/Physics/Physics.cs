/*
 * Keeps the enabled colliders in one ordered list and answers ray and sphere queries by testing
 * the Volume of each collider on the masked layers. Step collects the touching pairs, compares
 * them with those of the previous step and reports what was entered, stays or was left. Because
 * the colliders are ordered, both contact lists come out in the same order, and a single merge can
 * compare them. Colliders enter and leave through Add and Remove when they are switched on or off.
 */
namespace Engine;

/// <summary>
/// Queries against all colliders, including triggers. Hits are sorted nearest first, a collider that contains the start point is not
/// hit, and result lists are cleared first.
/// </summary>
public static class Physics
{
    /// <summary>The enabled colliders, sorted by object id so that a fight can be replayed.</summary>
    static readonly List<Collider> colliders = [];
    /// <summary>
    /// Bit b of entry a tells whether layers a and b report contacts. SetContacts keeps both
    /// directions equal, so InContact looks up only one.
    /// </summary>
    static readonly int[] contactMasks = new int[32];

    /// <summary>
    /// After a step, contacts holds its pairs and before those of the step ahead of it.
    /// </summary>
    static List<Contact> contacts = [], before = [];
    static readonly List<(Contact Contact, Report Report)> reports = [];

    /// <summary>
    /// Fills the contact masks, which start as zeros and would otherwise let no layers meet.
    /// </summary>
    static Physics() => Reset();

    enum Report
    {
        Entered,
        Stays,
        Left,
    }

    /// <summary>
    /// A zero direction hits nothing. The direction is normalized, so distances are in world units
    /// whatever its length.
    /// </summary>
    public static bool Cast(Ray ray, out RayHit hit, float length = float.PositiveInfinity, int mask = Layers.All)
    {
        hit = default;
        var direction = ray.Direction.Normalized;
        if (direction == Vector3.Zero)
            return false;
        foreach (var collider in colliders)
            if (IsIn(mask, collider) && collider.Volume.Cast(ray.Origin, direction, out var distance, out var normal) && distance <= length)
            {
                // Shortening the length lets later colliders count only if they are as near. At
                // equal distance the earlier collider stays.
                length = distance;
                if (hit.Collider is null || distance < hit.Distance)
                    hit = new(ray.Origin + direction * distance, normal, distance, collider);
            }
        return hit.Collider is not null;
    }

    public static bool Any(Ray ray, float length = float.PositiveInfinity, int mask = Layers.All) => Cast(ray, out _, length, mask);

    /// <summary>
    /// Clears the list even when the direction is zero, so old hits never remain.
    /// </summary>
    public static void CastAll(Ray ray, List<RayHit> into, float length = float.PositiveInfinity, int mask = Layers.All)
    {
        into.Clear();
        var direction = ray.Direction.Normalized;
        if (direction == Vector3.Zero)
            return;
        foreach (var collider in colliders)
            if (IsIn(mask, collider) && collider.Volume.Cast(ray.Origin, direction, out var distance, out var normal) && distance <= length)
            {
                var at = into.Count;
                // Inserts behind hits at the same distance, so ties keep the order of the
                // colliders.
                while (at > 0 && into[at - 1].Distance > distance)
                    at--;
                into.Insert(at, new(ray.Origin + direction * distance, normal, distance, collider));
            }
    }

    public static bool InSphere(Vector3 center, float radius, int mask = Layers.All)
    {
        // A volume without half extents is a sphere, so the query shares the test used for
        // contacts.
        var sphere = new Volume(center, Quaternion.Identity, Vector3.Zero, radius);
        foreach (var collider in colliders)
            if (IsIn(mask, collider) && collider.Volume.Touches(sphere))
                return true;
        return false;
    }

    /// <summary>
    /// Results come in collider order, not by distance.
    /// </summary>
    public static void InSphere(Vector3 center, float radius, List<Collider> into, int mask = Layers.All)
    {
        into.Clear();
        var sphere = new Volume(center, Quaternion.Identity, Vector3.Zero, radius);
        foreach (var collider in colliders)
            if (IsIn(mask, collider) && collider.Volume.Touches(sphere))
                into.Add(collider);
    }

    /// <summary>Sets whether two layers report contacts. By default all do.</summary>
    public static void SetContacts(int layerA, int layerB, bool on)
    {
        // Both entries change together: switching off layers 1 and 3 clears bit 3 of entry 1 and
        // bit 1 of entry 3.
        contactMasks[layerA] = on ? contactMasks[layerA] | 1 << layerB : contactMasks[layerA] & ~(1 << layerB);
        contactMasks[layerB] = on ? contactMasks[layerB] | 1 << layerA : contactMasks[layerB] & ~(1 << layerA);
    }

    /// <summary>Finds all contacts and then notifies the components of both objects.</summary>
    internal static void Step()
    {
        (contacts, before) = (before, contacts);
        // After the swap this is the list from two steps ago, emptied for reuse.
        contacts.Clear();
        for (var a = 0; a < colliders.Count; a++)
            for (var b = a + 1; b < colliders.Count; b++)
                if (InContact(colliders[a], colliders[b]))
                    contacts.Add(new(colliders[a], colliders[b]));

        // Reports are gathered before any callback runs, because callbacks may switch colliders
        // and so change the lists being compared.
        reports.Clear();
        for (int now = 0, old = 0; now < contacts.Count || old < before.Count;)
        {
            // Merges two sorted lists. With old pairs AB, AD and new pairs AB, AC, it reports AB
            // as Stays, AC as Entered and, once the new list has run out, AD as Left.
            var order = now == contacts.Count ? 1 : old == before.Count ? -1 : contacts[now].CompareTo(before[old]);
            if (order > 0)
                reports.Add((before[old++], Report.Left));
            else
            {
                reports.Add((contacts[now++], order < 0 ? Report.Entered : Report.Stays));
                old += order == 0 ? 1 : 0;
            }
        }
        foreach (var (contact, report) in reports)
        {
            Tell(contact.A, contact.B, report);
            Tell(contact.B, contact.A, report);
        }
    }

    /// <summary>
    /// Searches from the end for the sorted place. Appending instead would break the order on which
    /// the merge in Step relies.
    /// </summary>
    internal static void Add(Collider collider)
    {
        var at = colliders.Count;
        while (at > 0 && Order(colliders[at - 1], collider) > 0)
            at--;
        colliders.Insert(at, collider);
    }

    /// <summary>Drops the collider's contacts without any callback.</summary>
    internal static void Remove(Collider collider)
    {
        colliders.Remove(collider);
        // These pairs would become the old ones in the next step and be reported as left. A
        // collider that is switched on again while touching therefore enters anew.
        for (var i = contacts.Count - 1; i >= 0; i--)
            if (ReferenceEquals(contacts[i].A, collider) || ReferenceEquals(contacts[i].B, collider))
                contacts.RemoveAt(i);
    }

    /// <summary>
    /// The creation number separates colliders on the same object, so that their order is fixed
    /// too.
    /// </summary>
    internal static int Order(Collider a, Collider b) =>
        a.Object.Id != b.Object.Id ? a.Object.Id.CompareTo(b.Object.Id) : a.CreatedAs.CompareTo(b.CreatedAs);

    internal static void Reset()
    {
        colliders.Clear();
        contacts.Clear();
        before.Clear();
        reports.Clear();
        Array.Fill(contactMasks, Layers.All);
    }

    static bool InContact(Collider a, Collider b)
    {
        // At least one of the two must be a trigger. The cheap tests come first, as the next line
        // searches ancestors and runs the exact test.
        if (!a.IsTrigger && !b.IsTrigger || (contactMasks[a.Object.Layer] & 1 << b.Object.Layer) == 0
            || !a.Volume.MayTouch(b.Volume) || ReferenceEquals(a.Object, b.Object))
            return false;
        // Colliders of one body ignore each other, but two without a body may still touch.
        return !(a.Body is { } body && ReferenceEquals(body, b.Body)) && a.Volume.Touches(b.Volume);
    }

    static void Tell(Collider to, Collider other, Report report)
    {
        var components = to.Object.All;
        // Checked again before each component, since a callback may switch off either collider,
        // which ends the remaining calls for this pair.
        for (var i = 0; i < components.Count && to.IsEnabled && other.IsEnabled; i++)
            if ((components[i].Kind.Moments & Moments.Contact) != 0)
                try
                {
                    switch (report)
                    {
                        case Report.Entered:
                            components[i].OnTriggerEntered(other);
                            break;
                        case Report.Stays:
                            components[i].OnTriggerStays(other);
                            break;
                        default:
                            components[i].OnTriggerLeft(other);
                            break;
                    }
                }
                catch (Exception e)
                {
                    // One failing component does not keep the others from hearing of the contact.
                    Log.Exception(e, components[i]);
                }
    }

    static bool IsIn(int mask, Collider collider) => (mask & 1 << collider.Object.Layer) != 0;
}
