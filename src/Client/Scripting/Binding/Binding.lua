-- Binds scripts to the game. The functions of `host` never raise errors, which must not unwind through managed frames. They return the
-- error as their first result, and it is raised here.
local host = ...
local error, pairs, rawget, rawset, setmetatable, tostring, type = error, pairs, rawget, rawset, setmetatable, tostring, type
local get, set, call, operate = host.get, host.set, host.call, host.operate

local function pass(failure, ...)
    if failure then
        error(failure, 2)
    end
    return ...
end

-- A function of the game by its number.
local function makeFunction(number)
    return function(...)
        return pass(call(number, ...))
    end
end

local function operator(name)
    return function(a, b)
        return pass(operate(name, a, b))
    end
end

local operators = {
    __add = operator "op_Addition", __sub = operator "op_Subtraction", __mul = operator "op_Multiply", __div = operator "op_Division",
    __mod = operator "op_Modulus", __unm = operator "op_UnaryNegation", __lt = operator "op_LessThan", __le = operator "op_LessThanOrEqual",
    __eq = operator "op_Equality",
}

-- All objects of a class share one metatable. Methods are looked up once.
local function makeMetatable(name)
    local methods = {}
    local metatable = {
        __name = name,
        __metatable = false,
        __gc = host.release,
        __index = function(object, key)
            local method = methods[key]
            if method then
                return method
            end
            local failure, value, isMethod = get(object, key)
            if failure then
                error(failure, 2)
            end
            if isMethod then
                value = makeFunction(value)
                methods[key] = value
            end
            return value
        end,
        __newindex = function(object, key, value)
            return pass(set(object, key, value))
        end,
        __call = function(object, ...)
            return pass(host.invoke(object, ...))
        end,
        __len = function(object)
            return pass(host.length(object))
        end,
        __tostring = function(object)
            return pass(host.text(object))
        end,
    }
    for event, method in pairs(operators) do
        metatable[event] = method
    end
    return metatable
end

-- The game's classes by their full names: Engine.Vector3(1, 2, 3), GameClient.Client.IsInited.
local function namespace(path)
    return setmetatable({}, {
        __metatable = false,
        __index = function(self, key)
            local name = path .. "." .. tostring(key)
            local failure, class, isNamespace = host.class(name)
            local found = isNamespace and namespace(name) or class
            rawset(self, key, found)
            return found
        end,
    })
end
for _, root in pairs(host.namespaces) do
    _G[root] = namespace(root)
end

-- Walks any collection of the game: for item in each(list) do ... end
function each(collection)
    local walk = pass(host.walk(collection))
    return function()
        return pass(host.step(walk))
    end
end

function print(...)
    local texts = table.pack(...)
    for i = 1, texts.n do
        texts[i] = tostring(texts[i])
    end
    host.print(table.concat(texts, "\t"))
end

-- Modules come from the game's resources only.
package.searchers = {
    package.searchers[1],
    function(name)
        local text = pass(host.load(name))
        if not text then
            return "no script '" .. name .. "'"
        end
        local chunk, problem = load(text, "=" .. name, "t")
        return chunk or error(problem, 0)
    end,
}
package.path, package.cpath, package.loadlib, package.searchpath, package.config = nil, nil, nil, nil, nil

-- A call from the game that takes too many steps or too long is ended, so that no script can freeze the game. The limit holds for all
-- coroutines of the call together. Beyond it every single step fails, so the script can't catch the error and go on.
local STEPS = 1000
local sethook = debug.sethook

local function isTooLong()
    return pass(host.isTooLong())
end

local function count()
    if not pass(host.count()) then
        sethook(count, "", STEPS)
        return
    end
    sethook(count, "", 1)
    error("the script has run for too long", 2)
end
sethook(count, "", STEPS)

local create, resume, status, close = coroutine.create, coroutine.resume, coroutine.status, coroutine.close
function coroutine.create(body)
    local routine = create(body)
    sethook(routine, count, "", isTooLong() and 1 or STEPS)
    return routine
end

function coroutine.wrap(body)
    local routine = coroutine.create(body)
    local function answer(isFine, ...)
        if isFine then
            return ...
        elseif status(routine) == "dead" then
            close(routine)
        end
        error((...), 0)
    end
    return function(...)
        return answer(resume(routine, ...))
    end
end

-- Lua's own search counts no steps, and some patterns keep it busy for ever. Where that could happen, it gets only one item of the pattern at
-- a time, and the way through all of them is looked for here.
local find, match, gmatch, gsub, rep, sub = string.find, string.match, string.gmatch, string.gsub, string.rep, string.sub
local concat, unpack = table.concat, table.unpack

-- Whether the search ends soon with any text of this length.
local function isQuick(text, pattern)
    local _, repeats = gsub(pattern, "[*+?-]", "")
    local _, others = gsub(pattern, "%%[b1-9]", "")
    return (#text + 1) ^ (repeats + others + (sub(pattern, 1, 1) == "^" and 0 or 1)) * #pattern < 1e8
end

-- The items of a pattern, each with its kind, and the number of its captures.
local function parse(pattern, at)
    local items, open, captures = {}, {}, 0
    local function add(kind, what, length)
        items[#items + 1] = { kind, what }
        at = at + length
    end
    while at <= #pattern do
        local letter, two = sub(pattern, at, at), sub(pattern, at, at + 1)
        if letter == "(" then
            captures = captures + 1
            if two ~= "()" then
                open[#open + 1] = captures
            end
            add("(", captures, two == "()" and 2 or 1)
        elseif letter == ")" then
            add(")", table.remove(open) or error("invalid pattern capture", 4), 1)
        elseif letter == "$" and at == #pattern then
            add("$", nil, 1)
        elseif find(two, "^%%[1-9]") then
            add("%", tonumber(sub(two, 2)), 2)
        elseif two == "%b" then
            add("", "^" .. sub(pattern, at, at + 3), 4)
        else
            local last = at + (letter == "%" and 1 or 0)
            if letter == "[" or two == "%f" then
                last = last + (two == "%f" and 1 or 0)
                last = last + (sub(pattern, last + 1, last + 1) == "^" and 2 or 1)
                repeat
                    last = last + (sub(pattern, last, last) == "%" and 2 or 1)
                until last > #pattern or sub(pattern, last, last) == "]"
            end
            if last > #pattern then
                error("malformed pattern", 4)
            end
            local suffix = two ~= "%f" and match(pattern, "^[*+?-]", last + 1) or ""
            local one = last > at and sub(pattern, at, last) or gsub(letter, "[^%w.]", "%%%0")
            add(suffix, "^" .. one .. match(suffix, "[*+]?"), last + 1 - at + #suffix)
        end
    end
    return items, captures
end

-- Where the text goes on after the items from this one on, or nil. It notes where captures begin and end.
local function follow(text, items, number, at, from, to)
    for number = number, #items do
        local kind, what = items[number][1], items[number][2]
        if kind == "(" then
            from[what] = at
        elseif kind == ")" then
            to[what] = at
        elseif kind == "$" then
            if at <= #text then
                return nil
            end
        elseif kind == "%" then
            local again = sub(text, from[what], to[what] - 1)
            if sub(text, at, at + #again - 1) ~= again then
                return nil
            end
            at = at + #again
        elseif kind == "-" then
            local after = follow(text, items, number + 1, at, from, to)
            while not after and find(text, what, at) do
                at = at + 1
                after = follow(text, items, number + 1, at, from, to)
            end
            return after
        else
            local _, last = find(text, what, at)
            if kind == "" then
                if not last then
                    return nil
                end
                at = last + 1
            else
                for next = (last or at - 1) + 1, kind == "+" and at + 1 or at, -1 do
                    local after = follow(text, items, number + 1, next, from, to)
                    if after then
                        return after
                    end
                end
                return nil
            end
        end
    end
    return at
end

-- Goes from match to match: the first place, the last one, the captures or the whole match, and the number of captures.
local function matches(text, pattern, at, canAnchor)
    local isAnchored = canAnchor and sub(pattern, 1, 1) == "^"
    local items, captures = parse(pattern, isAnchored and 2 or 1)
    local from, to, ended = {}, {}, nil
    at = at or 1
    at = at < 0 and math.max(#text + at + 1, 1) or math.max(at, 1)
    local last = isAnchored and math.min(at, #text + 1) or #text + 1
    return function()
        for first = at, last do
            local after = follow(text, items, 1, first, from, to)
            if after and after ~= ended then
                at, ended, last = after, after, isAnchored and 0 or last
                local values = { captures == 0 and sub(text, first, after - 1) or nil }
                for i = 1, captures do
                    values[i] = to[i] and sub(text, from[i], to[i] - 1) or from[i]
                end
                return first, after - 1, values, captures
            end
        end
    end
end

function string.find(text, pattern, at, isPlain)
    text, pattern = text .. "", pattern .. ""
    if isPlain and #text * #pattern < 1e10 or isQuick(text, pattern) then
        return find(text, pattern, at, isPlain)
    elseif isPlain then
        pattern = gsub(pattern, "%W", "%%%0")
    end
    local first, last, values, captures = matches(text, pattern, at, true)()
    if not first then
        return nil
    end
    return first, last, unpack(values, 1, captures)
end

function string.match(text, pattern, at)
    text, pattern = text .. "", pattern .. ""
    if isQuick(text, pattern) then
        return match(text, pattern, at)
    end
    local _, _, values = matches(text, pattern, at, true)()
    if not values then
        return nil
    end
    return unpack(values)
end

function string.gmatch(text, pattern, at)
    text, pattern = text .. "", pattern .. ""
    if isQuick(text, "." .. pattern) then -- Here, "^" is a letter like others.
        return gmatch(text, pattern, at)
    end
    local following = matches(text, pattern, at, false)
    return function()
        local _, _, values = following()
        if values then
            return unpack(values)
        end
    end
end

function string.gsub(text, pattern, replacement, most)
    text, pattern = text .. "", pattern .. ""
    if isQuick(text, pattern) then
        return gsub(text, pattern, replacement, most)
    end
    local parts, done, count = {}, 1, 0
    local following = matches(text, pattern, 1, true)
    while count < (most or math.huge) do
        local first, last, values = following()
        if not first then
            break
        end
        local whole, new = sub(text, first, last), nil
        if type(replacement) == "table" then
            new = replacement[values[1]]
        elseif type(replacement) == "function" then
            new = replacement(unpack(values))
        else
            new = gsub(replacement, "%%(.)", function(sign)
                return sign == "0" and whole or values[tonumber(sign)] or sign
            end)
        end
        parts[#parts + 1] = sub(text, done, first - 1) .. (new or whole)
        done, count = last + 1, count + 1
    end
    return concat(parts) .. sub(text, done), count
end

-- Lua also goes through lists without counting steps. One of this length fills a script's memory, but a script can say of an empty one that it
-- never ends.
local LONGEST = 1 << 24
local metatableOf = debug.getmetatable

local function checkList(list, first, last)
    local metatable = metatableOf(list)
    if metatable and rawget(metatable, "__len") ~= nil or last and last > (first or 1) + LONGEST then
        error("the list has no plain length", 3)
    end
end

for _, name in pairs { "insert", "remove", "sort" } do
    local body = table[name]
    table[name] = function(list, ...)
        checkList(list)
        return body(list, ...)
    end
end

function table.concat(list, separator, first, last)
    checkList(list, first, last)
    return concat(list, separator, first, last)
end

local move = table.move
function table.move(list, first, last, ...)
    checkList(list, first, last)
    return move(list, first, last, ...)
end

-- Nothing can also be repeated for ever.
function string.rep(text, count, separator)
    return text == "" and (separator or "") == "" and "" or rep(text, count, separator)
end

-- Lua collects by itself. To do so takes long, and is one step.
local collect = collectgarbage
function collectgarbage(option)
    return option == "count" and collect(option) or 0
end

-- Lua counts no steps in the handler of an error that comes from the counting itself, and none in finalizers.
local protect = xpcall
function xpcall(body, handler, ...)
    return protect(body, function(problem)
        return isTooLong() and problem or handler(problem)
    end, ...)
end

function _G.setmetatable(table, metatable)
    if type(metatable) == "table" and rawget(metatable, "__gc") ~= nil then
        error("finalizers are not available", 2)
    end
    return setmetatable(table, metatable)
end

-- Scripts get no access to files, programs, function internals or compiled code, which Lua does not verify.
local traceback = debug.traceback
local compile = load
function load(text, name, _, ...)
    if type(text) == "function" then
        local parts = {}
        for part in text do
            if part == "" then
                break
            end
            parts[#parts + 1] = part
        end
        text = concat(parts)
    end
    return compile(text, name, "t", ...)
end
os = { clock = os.clock, date = os.date, difftime = os.difftime, time = os.time }
debug = { traceback = traceback }
io, dofile, loadfile, string.dump = nil, nil, nil, nil
for _, name in pairs { "io", "os", "debug" } do
    package.loaded[name] = _G[name]
end

local function handleError(problem)
    return traceback(tostring(problem), 2)
end

local function find(holder, key)
    return holder[key]
end

return handleError, makeMetatable, makeFunction, find, setmetatable({}, { __mode = "v" })
